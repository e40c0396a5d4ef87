import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { HeaderChallengesButton } from '#/features/challenges/components/HeaderChallengesButton';
import { LevelWidget } from '#/features/levels/components/LevelWidget';
import { MissionsWidget } from '#/features/missions/components/MissionsWidget';
import { StreakWidget } from '#/features/streaks/components/StreakWidget';
import { colors, inRow } from '#/ui/theme/theme';

export function ScannerGamificationHeader({ onTooltip }: ComponentProps<typeof MissionsWidget>) {
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.strip, { paddingTop: Math.max(top, 8) }]}>
      <View>
        <LevelWidget />
      </View>
      <MissionsWidget onTooltip={onTooltip} />
      <HeaderChallengesButton />
      <StreakWidget />
    </View>
  );
}

const styles = StyleSheet.create({
  // The mission's tooltip hangs over the camera.
  strip: {
    zIndex: 1,
    ...inRow,
    justifyContent: 'space-between',
    gap: 10,
    paddingHorizontal: 12,
    paddingBottom: 8,
    borderBottomWidth: 1,
    borderColor: colors.BORDER_GREY,
    backgroundColor: colors.BACKGROUND_WHITE,
  },
});
