import { StyleSheet, View } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { CircleIconButton } from '#/ui/button/CircleIconButton';
import { circle, scale } from '#/ui/theme/scaling';
import { colors, sizes } from '#/ui/theme/theme';
import type { Marks } from './useMarks';

const words = messages.app.challenges;

/** The eye and the heart in the header. */
export function MarkButtons({
  canHide,
  isHidden,
  isFavourite,
  onPressHide,
  onPressLike,
}: Marks & { canHide: boolean }) {
  const text = useText();
  return (
    <View style={styles.row}>
      {canHide && (
        <CircleIconButton
          accessibilityLabel={text(isHidden ? words.unhide : words.hide)}
          iconName={isHidden ? 'eye-off' : 'eye'}
          iconStyle={[styles.icon, { color: isHidden ? colors.TEXT_WHITE : colors.TEXT_BLACK }]}
          styleWrapper={[styles.button, isHidden && styles.hidden]}
          onPress={onPressHide}
        />
      )}
      <CircleIconButton
        role="checkbox"
        accessibilityLabel={text(words.favourite)}
        aria-checked={isFavourite && !isHidden}
        iconName={isFavourite && !isHidden ? 'heart-filled' : 'heart'}
        iconStyle={[styles.icon, { color: isHidden ? colors.BACKGROUND_GREY_DARK : colors.TEXT_ERROR }]}
        styleWrapper={styles.button}
        onPress={onPressLike}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: sizes.SPACING_XS, marginRight: scale(16) },
  button: circle(scale(40)),
  hidden: { backgroundColor: colors.TEXT_GREY_LIGHT },
  icon: { fontSize: scale(25) },
});
