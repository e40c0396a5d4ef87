import { StyleSheet, View } from 'react-native';
import { PS } from '#/ui/text/Text';
import { circle } from '#/ui/theme/scaling';
import { colors, sizes } from '#/ui/theme/theme';
import type { ChallengeRecord } from '../../challengesSlice';

/** Several lines become a list with dots. */
export function FullDescription({ fullDesc }: { fullDesc?: string }) {
  if (!fullDesc) return null;
  const lines = fullDesc.split(/\r?\n/);
  if (lines.length === 1) return <PS style={styles.single}>{fullDesc}</PS>;
  return (
    <View style={styles.list}>
      {lines.map((line, index) => (
        <View key={index} style={styles.row}>
          <View style={styles.dot} />
          <PS style={styles.line}>{line}</PS>
        </View>
      ))}
    </View>
  );
}

export const LevelsFullDescription = ({ data, activeIndex }: { data: ChallengeRecord; activeIndex: number }) => (
  <FullDescription fullDesc={data.levelsData[activeIndex]?.fullDescription} />
);

const styles = StyleSheet.create({
  single: { color: colors.TEXT_GREY_LIGHT, textAlign: 'center' },
  list: { gap: sizes.SPACING_XS },
  row: { flexDirection: 'row', gap: sizes.SPACING_S },
  dot: { ...circle(6), marginTop: 8, backgroundColor: colors.TEXT_GREY_LIGHT },
  line: { flex: 1, color: colors.TEXT_GREY_LIGHT },
});
