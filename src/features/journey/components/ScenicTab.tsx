import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { MEADOW } from '#/assets/illustrations/journeyScenes';
import { useKeptScroll } from '#/ui/layout/useKeptScroll';
import { H2 } from '#/ui/text/Text';
import { colors, inRow } from '#/ui/theme/theme';

type Props = { title: string; scene: ReactNode; chip: ReactNode; children: ReactNode };

/** A tab that begins with a dark picture, on which its title stands. */
export const ScenicTab = ({ title, scene, chip, children }: Props) => (
  <ScrollView {...useKeptScroll(title)} style={styles.tab}>
    <View style={styles.scene}>
      {scene}
      <View style={styles.titleRow}>
        <H2 color={colors.TEXT_WHITE} style={styles.title}>
          {title}
        </H2>
        {chip}
      </View>
    </View>
    <View style={styles.content}>{children}</View>
  </ScrollView>
);

const styles = StyleSheet.create({
  tab: { backgroundColor: MEADOW },
  scene: { width: '100%', aspectRatio: 2 },
  titleRow: { position: 'absolute', top: 24, left: 16, right: 16, ...inRow },
  title: { flex: 1 },
  content: { padding: 16 },
});
