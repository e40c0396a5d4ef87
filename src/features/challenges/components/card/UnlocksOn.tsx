import { StyleSheet, View } from 'react-native';
import { formatDateMMMMD } from '#/core/dates/formatDate';
import { useInLanguage } from '#/core/locale/useInLanguage';
import messages, { useText } from '#/i18n/messages';
import { Icon } from '#/ui/picture/Icon';
import { H6 } from '#/ui/text/Text';
import { scale } from '#/ui/theme/scaling';
import { colors, inRow, outlined, sizes } from '#/ui/theme/theme';

/** When a locked challenge opens again. Without a date it only says that it is locked. */
export function UnlocksOn({ unlockDate }: { unlockDate?: string }) {
  const text = useText();
  const day = useInLanguage(formatDateMMMMD)(unlockDate).replaceAll(' ', '\u00a0');
  const { unLocksOn, locked } = messages.app.challenge;
  return (
    <View style={styles.box}>
      <Icon name="lock-filled" size={16} color={colors.TEXT_GREY_LIGHT} />
      <H6 style={styles.text}>{day ? `${text(unLocksOn)} ${day}` : text(locked)}</H6>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    ...inRow,
    justifyContent: 'center',
    gap: sizes.SPACING_XXS,
    paddingHorizontal: sizes.SPACING_XXS,
    paddingVertical: scale(10),
    ...outlined,
    borderRadius: sizes.RADIUS_M,
  },
  text: { flexShrink: 1, marginTop: 2, textAlign: 'center', color: colors.TEXT_GREY_LIGHT, textTransform: 'uppercase' },
});
