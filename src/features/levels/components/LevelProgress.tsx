import { useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import type { Level } from '#/api/proto/tobrin/gamification/v1/level';
import messages, { useText } from '#/i18n/messages';
import { lazyComponent } from '#/platform/lazyComponent';
import { Touchable } from '#/ui/button/Touchable';
import { GoalBar } from '#/ui/progress/GoalBar';
import { useHasBeen } from '#/core/components/useHasBeen';
import { H5 } from '#/ui/text/Text';
import { centred, colors, inRow } from '#/ui/theme/theme';
import { nextLevelOf, progressTo } from '../levelState';
import { XpLine } from './XpLine';

const LevelDetails = lazyComponent(() => import('./LevelDetails'), 'LevelDetails');

type Props = {
  isVisible?: boolean;
  levels: Level[];
  currentLevel: number;
  currentUserXp: number;
  /** The wide form, with the figures above the bar. */
  showStats?: boolean;
  marginRight?: boolean;
  /** Of the bar's track. */
  wrapperStyle?: StyleProp<ViewStyle>;
  showGoToLevelsButton?: boolean;
};

/** The user's level and the way to the next, which a press tells about. */
export function LevelProgress({
  isVisible = true,
  levels,
  currentLevel,
  currentUserXp,
  showStats = false,
  marginRight = false,
  wrapperStyle,
  showGoToLevelsButton,
}: Props) {
  const text = useText();
  const [isOpen, setOpen] = useState(false);
  const wasOpened = useHasBeen(isOpen);
  if (!isVisible) return null;

  const next = nextLevelOf(levels, currentLevel);
  const { remaining, percent } = progressTo(next, currentUserXp);
  const label = [
    text(messages.app.journey.level.sheet.title, { value: currentLevel }),
    text(messages.app.journeyTab.levelProgress.xpLeft, { xp: remaining, level: currentLevel + 1 }),
  ].join(', ');

  return (
    <>
      <Touchable accessibilityLabel={label} style={styles.row} onPress={() => setOpen(true)}>
        <View style={[styles.counter, showStats && styles.lower, marginRight && styles.apart]}>
          <View style={styles.disc}>
            <H5 style={styles.number}>{currentLevel}</H5>
          </View>
        </View>
        <View style={showStats ? styles.wide : styles.compact}>
          {showStats && <XpLine xp={currentUserXp} remaining={remaining} level={currentLevel + 1} />}
          <GoalBar kind="level" percent={percent} style={wrapperStyle} />
        </View>
      </Touchable>
      {wasOpened && (
        <LevelDetails
          isVisible={isOpen}
          data={{ ...next, id: currentLevel + 1 }}
          currentXp={currentUserXp}
          currentLevel={currentLevel}
          showGoToLevelsButton={showGoToLevelsButton}
          onClose={() => setOpen(false)}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 36, ...inRow },
  counter: {
    width: 36,
    height: 36,
    marginRight: 4,
    padding: 2,
    borderWidth: 2,
    borderRadius: 18,
    borderColor: colors.TEXT_BLACK,
    backgroundColor: colors.BACKGROUND_WHITE,
  },
  lower: { marginTop: 5 },
  apart: { marginRight: 10 },
  disc: { flex: 1, ...centred, borderRadius: 14, backgroundColor: '#B0EF80' },
  number: { fontSize: 16 },
  compact: { width: 45 },
  wide: { flex: 1 },
});
