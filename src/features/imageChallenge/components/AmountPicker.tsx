import { StyleSheet, View } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { useNewsOfChanges } from '#/platform/screenReader';
import { CircleIconButton } from '#/ui/button/CircleIconButton';
import { D } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';

type Props = { value: number; min: number; max: number; onChange: (value: number) => void };

export function AmountPicker({ value, min, max, onChange }: Props) {
  const text = useText();
  const live = useNewsOfChanges(value);
  const { fewer, more } = messages.app.imageChallenage.amount;
  const step = (iconName: 'minus' | 'plus', label: string, next: number) => {
    const isOut = next < min || next > max;
    return (
      <CircleIconButton
        iconName={iconName}
        accessibilityLabel={label}
        disabled={isOut}
        styleWrapper={[styles.button, isOut && styles.out]}
        iconStyle={styles.icon}
        onPress={() => onChange(next)}
      />
    );
  };
  return (
    <View style={styles.row}>
      {step('minus', text(fewer), value - 1)}
      <D role="status" aria-live={live} style={styles.value}>
        {value}
      </D>
      {step('plus', text(more), value + 1)}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: sizes.SPACING_BASE },
  button: { width: 56, height: 56, backgroundColor: colors.BACKGROUND_CONFIRM_LIGHT },
  out: { opacity: 0.35 },
  icon: { color: colors.MAIN_GREEN_400, fontSize: 28 },
  value: { minWidth: 88, textAlign: 'center' },
});
