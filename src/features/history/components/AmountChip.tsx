import { StyleSheet, View } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { TagDrawing } from '#/ui/cardTag/TagDrawing';
import { P } from '#/ui/text/Text';
import { FONT_BOLD } from '#/ui/theme/theme';

type Props = { kind: 'xp' | 'points' | 'cash' | 'co2'; amount: string | number; withCoins?: boolean };

/** One amount of a history row. */
export function AmountChip({ kind, amount, withCoins }: Props) {
  const text = useText();
  const coins = text(messages.app.form.field.currency.coins);
  const units = { xp: 'XP', co2: 'CO₂', points: withCoins ? undefined : coins, cash: undefined };
  return (
    <View testID={`chip-${kind}`} style={styles.chip}>
      <TagDrawing name={kind} label={units[kind]} style={styles.icon} />
      <P style={styles.amount}>{withCoins ? `${amount} ${coins}` : amount}</P>
    </View>
  );
}

const styles = StyleSheet.create({
  chip: { flexDirection: 'row', alignItems: 'center', gap: 2, maxWidth: '100%' },
  icon: { width: 20, height: 20, flexShrink: 0 },
  amount: {
    flexShrink: 1,
    fontFamily: FONT_BOLD,
    fontSize: 12,
    lineHeight: 18,
  },
});
