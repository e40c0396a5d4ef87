import { StyleSheet, View } from 'react-native';
import { Touchable } from '#/ui/button/Touchable';
import { FN, H3, H5 } from '#/ui/text/Text';
import { colors, inRow, sizes } from '#/ui/theme/theme';

type Props = {
  title: string;
  subTitle?: string;
  rightText?: string;
  onRightTextPress?: () => void;
  isRightTextDisable?: boolean;
};

/** Heads a section of the dashboard. */
export const DashboardSubTitles = ({ title, subTitle, rightText, onRightTextPress, isRightTextDisable }: Props) => (
  <View style={styles.block}>
    <View style={styles.row}>
      <H3 style={styles.title}>{title}</H3>
      {rightText ? (
        <Touchable
          accessibilityLabel={`${rightText}: ${title}`}
          disabled={isRightTextDisable}
          onPress={() => onRightTextPress?.()}
        >
          <H5 color={isRightTextDisable ? colors.TEXT_GREY_LIGHT : colors.TEXT_GREEN}>{rightText}</H5>
        </Touchable>
      ) : null}
    </View>
    {subTitle ? <FN color={colors.TEXT_GREY_LIGHT}>{subTitle}</FN> : null}
  </View>
);

const styles = StyleSheet.create({
  block: { marginHorizontal: sizes.SPACING_BASE },
  row: { ...inRow, gap: sizes.SPACING_XS },
  title: { flex: 1 },
});
