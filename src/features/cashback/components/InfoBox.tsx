import { StyleSheet, type ColorValue, type ViewProps } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { AccessibleView } from '#/ui/layout/AccessibleView';
import { Icon } from '#/ui/picture/Icon';
import { FN } from '#/ui/text/Text';
import { colors, inRow, sizes } from '#/ui/theme/theme';

/** A footnote on a colour of its own. */
export const InfoBox = ({ color, style, children, ...props }: ViewProps & { color: ColorValue }) => (
  <AccessibleView {...props} style={[styles.box, { backgroundColor: color }, style]}>
    <Icon name="info" size={24} color={colors.TEXT_BLACK} />
    <FN style={styles.words}>{children}</FN>
  </AccessibleView>
);

export function FileTooLarge({ style }: Pick<ViewProps, 'style'>) {
  const text = useText();
  return (
    <InfoBox role="alert" color={colors.BACKGROUND_PINK} style={style}>
      {text(messages.app.coupons.receipt.fileSizeError)}
    </InfoBox>
  );
}

const styles = StyleSheet.create({
  box: {
    alignSelf: 'stretch',
    ...inRow,
    gap: sizes.SPACING_XS,
    padding: sizes.SPACING_S,
    borderRadius: sizes.RADIUS_M,
  },
  words: { flex: 1 },
});
