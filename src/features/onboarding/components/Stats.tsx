import { StyleSheet, View } from 'react-native';
import messages, { useText, type TextDescriptor } from '#/i18n/messages';
import { FN, H4 } from '#/ui/text/Text';
import { scale } from '#/ui/theme/scaling';
import { colors, sizes } from '#/ui/theme/theme';

const { data1, data2, data3 } = messages.app.onboarding.welcome;

/** What all users have achieved together. */
export const Stats = () => (
  <View style={styles.row}>
    {[data1, data2, data3].map((stat) => (
      <StatItem key={stat.title.id} {...stat} />
    ))}
  </View>
);

export function StatItem({ title, label }: { title: TextDescriptor; label: TextDescriptor }) {
  const text = useText();
  return (
    <View accessible style={styles.item}>
      <H4 style={styles.figure}>{text(title)}</H4>
      <FN style={styles.label}>{text(label)}</FN>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    width: '100%',
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-evenly',
    rowGap: sizes.SPACING_S,
  },
  item: { width: scale(100), alignItems: 'center', gap: scale(4) },
  figure: { color: colors.TEXT_WHITE },
  label: { color: colors.MAIN_GRAY_400, textAlign: 'center' },
});
