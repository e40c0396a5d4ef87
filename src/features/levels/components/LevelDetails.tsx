import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Level } from '#/api/proto/tobrin/gamification/v1/level';
import { Trailhead } from '#/assets/illustrations/journeyScenes';
import { JOURNEY_TABS } from '#/core/constants';
import { selectActiveRouteName } from '#/core/navigation/selectActiveRouteName';
import { useSelect } from '#/core/store/useSelect';
import { openJourneyTab } from '#/features/journey/openJourneyTab';
import messages, { useText } from '#/i18n/messages';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { Button } from '#/ui/button/Button';
import { GoalBar } from '#/ui/progress/GoalBar';
import { DynamicModal } from '#/ui/sheet/DynamicModal';
import { H2, H6 } from '#/ui/text/Text';
import { scale } from '#/ui/theme/scaling';
import { sizes } from '#/ui/theme/theme';
import { levelState, progressTo, type LevelState } from '../levelState';
import { LevelCircle } from './LevelCircle';
import { XpLine } from './XpLine';

type Props = {
  isVisible: boolean;
  onClose: () => void;
  data?: Partial<Level> & { id: number };
  currentXp: number;
  currentLevel: number;
  showGoToLevelsButton?: boolean;
};

const { currentLevelSheet, nextLevelSheet } = messages.app.scanner;

const STATUSES: Record<LevelState, string> = {
  locked: 'locked',
  next: 'inProgress',
  current: 'latestAchieved',
  completed: 'completed',
};

export function LevelDetails({ isVisible, onClose, data, currentXp, currentLevel, showGoToLevelsButton }: Props) {
  const text = useText();
  const route = useSelect(selectActiveRouteName);
  const { id = 0, level, goal, totalGoal, image, imageInactive } = data ?? {};
  const state = levelState(id, currentLevel);

  useEffect(() => {
    if (!isVisible) return;
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.USER_CLICK_LEVEL_DETAILS, {
      level,
      levelGoal: goal,
      totalGoal,
      status: STATUSES[state],
      origin_source: route,
    });
  }, [isVisible, level, goal, totalGoal, state, route]);

  const title = text(messages.app.journey.level.sheet.title, { value: Math.max(level ?? 0, 0) });
  const sheet = state === 'next' ? nextLevelSheet : state === 'current' && currentLevelSheet;
  const { remaining, percent } = progressTo(data, currentXp);

  function openLevels() {
    onClose();
    openJourneyTab(JOURNEY_TABS.LEVELS);
  }

  const header = () => (
    <>
      <View style={styles.scene}>
        <Trailhead hasHouse={false} width="100%" height="100%" />
      </View>
      <View style={styles.circle}>
        <LevelCircle currentLevel={currentLevel} id={id} image={image} imageInactive={imageInactive} />
      </View>
    </>
  );

  return (
    <DynamicModal
      isVisible={isVisible}
      handleComponent={header}
      showCloseButtonHeader
      onCloseButtonPress={onClose}
      onClose={onClose}
    >
      {sheet && <H6 style={[styles.centred, styles.faint]}>{text(sheet.subHeader)}</H6>}
      <H2 style={styles.centred}>{title}</H2>
      {state === 'next' && (
        <View style={styles.progress}>
          <XpLine xp={currentXp} remaining={remaining} level={id} />
          <GoalBar kind="level" label={title} percent={percent} style={styles.bar} />
          {showGoToLevelsButton && (
            <Button styleWrapper={styles.button} onPress={openLevels}>
              {text(currentLevelSheet.primaryButton)}
            </Button>
          )}
        </View>
      )}
    </DynamicModal>
  );
}

const styles = StyleSheet.create({
  scene: {
    width: '100%',
    height: scale(104),
    overflow: 'hidden',
    borderTopLeftRadius: sizes.RADIUS_L,
    borderTopRightRadius: sizes.RADIUS_L,
  },
  circle: { alignSelf: 'center', marginTop: scale(-54), marginBottom: scale(-20) },
  centred: { marginTop: 8, textAlign: 'center' },
  faint: { opacity: 0.6, textTransform: 'uppercase' },
  progress: { width: '100%', gap: 4, marginTop: 16 },
  bar: { height: 12 },
  button: { marginTop: 16 },
});
