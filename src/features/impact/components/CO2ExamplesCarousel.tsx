import { ScrollView, StyleSheet } from 'react-native';
import { useWindowSize } from '#/platform/windowSize';
import { sizes } from '#/ui/theme/theme';
import { useCo2Equivalents } from '../useCo2Equivalents';
import { SquareBox } from './SquareBox';

export function CO2ExamplesCarousel() {
  const examples = useCo2Equivalents();
  const width = 0.85 * (useWindowSize().width - sizes.SPACING_BASE);
  return (
    <ScrollView
      horizontal
      tabIndex={0}
      showsHorizontalScrollIndicator={false}
      style={styles.row}
      contentContainerStyle={styles.content}
    >
      {examples.map(({ id, ...example }) => (
        <SquareBox key={id} {...example} imageWidth={104} styleWrapper={[styles.tile, { width }]} />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  row: { height: 137, marginBottom: sizes.SPACING_XS },
  content: { gap: sizes.SPACING_XS, paddingHorizontal: sizes.SPACING_BASE, paddingBottom: sizes.SPACING_XS },
  tile: { paddingVertical: 0 },
});
