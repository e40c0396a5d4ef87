import { Platform, StyleSheet, View, type ColorValue } from 'react-native';
import { H6 } from '../text/Text';
import { colors, inRow } from '../theme/theme';
import { VyHeaderTitle, type HeaderTitleProps } from './VyHeaderTitle';

type Props = HeaderTitleProps & { badgeBgColor?: ColorValue; badgeColor?: ColorValue };

/** A title with a beta badge in the screen's own colours. */
export const HeaderTitleBeta = ({
  isBetaVisible = true,
  badgeBgColor = colors.BACKGROUND_HIGHTLIGH_MEDIUM,
  badgeColor = colors.TEXT_WHITE,
  ...title
}: Props) => (
  <View style={styles.row}>
    <VyHeaderTitle {...title} />
    {isBetaVisible && (
      <View style={[styles.badge, { backgroundColor: badgeBgColor }]}>
        <H6 color={badgeColor} style={styles.text}>
          BETA
        </H6>
      </View>
    )}
  </View>
);

const isIOS = Platform.OS === 'ios';

const styles = StyleSheet.create({
  row: { ...inRow, justifyContent: 'center' },
  badge: { marginLeft: 4, paddingVertical: 4, paddingHorizontal: isIOS ? 5 : 4, borderRadius: 8 },
  // The letter spacing leaves a gap after the last letter.
  text: { textAlign: 'center', lineHeight: 11.5, ...(isIOS && { marginBottom: -1.04, marginRight: -1 }) },
});
