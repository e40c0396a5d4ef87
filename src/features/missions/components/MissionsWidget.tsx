import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { GreyTarget, MissionTarget } from '#/assets/illustrations/missionDrawings';
import { selectIsHideJourneyTab, selectIsShowMissions } from '#/core/appInfo/accessLevels';
import { isFirstRun } from '#/core/appSettings/appSettingsSelectors';
import { useWhen } from '#/core/components/useWhen';
import { formatDateddddMMMD } from '#/core/dates/formatDate';
import { useInLanguage } from '#/core/locale/useInLanguage';
import { useSelect } from '#/core/store/useSelect';
import { useAfter } from '#/core/time/useAfter';
import { WidgetSpinner } from '#/features/journey/components/WidgetSpinner';
import messages, { useText } from '#/i18n/messages';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { AnalyticsTouchable } from '#/ui/button/AnalyticsTouchable';
import { GoalBar, percentOf } from '#/ui/progress/GoalBar';
import { ButtonTooltip } from '#/ui/tooltip/ButtonTooltip';
import { missionEventPayload } from '../missionEventPayload';
import { selectActiveMission, selectMissionValidation, selectTooltipActiveMissionId } from '../missionsSelectors';
import { MissionsActions } from '../missionsSlice';
import { taskRows } from '../taskRows';
import { useFetchedMission } from '../useFetchedMission';

const TOOLTIP_LIFE = 7000;

/** `onTooltip` hears how far the tooltip hangs down, and 0 when it is gone. */
type Props = { onTooltip?: (height: number) => void };

/** The active mission in the scanner's header. It points at itself once for each new mission. */
export function MissionsWidget({ onTooltip }: Props) {
  const text = useText();
  const dispatch = useDispatch();
  const isOn = useSelect(selectIsShowMissions);
  const isHidden = useSelect(selectIsHideJourneyTab);
  const isFirst = useSelect(isFirstRun);
  const { phase } = useFetchedMission();
  const mission = useSelect(selectActiveMission);
  const announced = useSelect(selectTooltipActiveMissionId);
  const { isMissionValid, nextMissionDate } = useSelect(selectMissionValidation) ?? {};
  const date = useInLanguage(formatDateddddMMMD)(nextMissionDate);
  const [hasNews, setHasNews] = useState(false);

  const tasks = taskRows(mission?.tasks);
  const isUntouched = tasks.every(({ level }) => !level);
  const next = isMissionValid ? isUntouched && mission?.id : nextMissionDate;
  const news = isOn && !isFirst && phase === 'ready' && next !== announced && next;
  if (news && !hasNews) setHasNews(true);
  useWhen(news, (id) => dispatch(MissionsActions.setTooltipActiveMissionId(id)));

  const { nextMissionLocked, nextMissionReady } = messages.app.scanner.tooltip;
  const tooltip = isMissionValid ? text(nextMissionReady) : date && text(nextMissionLocked, { date });
  const isTooltipShown = hasNews && Boolean(tooltip);
  useAfter(isTooltipShown, TOOLTIP_LIFE, () => setHasNews(false));

  if (!isOn || isHidden) return null;
  if (phase === 'awaited') return <WidgetSpinner minWidth={106} />;

  function open() {
    dispatch(MissionsActions.showMissionBottomSheet(true));
    setHasNews(false);
  }

  const Target = isMissionValid ? MissionTarget : GreyTarget;
  return (
    <View style={styles.widget}>
      <AnalyticsTouchable
        accessibilityLabel={text(messages.app.missionsTab.title)}
        style={styles.row}
        analyticsEvent={ANALYTICS_EVENTS.USER_CLICK_MISSION}
        analyticsEventPayload={{ origin: 'scanner_header', ...missionEventPayload(mission, !isMissionValid) }}
        onPress={open}
      >
        <View>
          <Target width={36} height={36} />
        </View>
        {isMissionValid && (
          <View style={styles.bars}>
            {tasks.slice(0, 3).map(({ level, total }, index) => (
              <GoalBar key={index} kind="task" percent={percentOf(level, total)} style={styles.bar} />
            ))}
          </View>
        )}
      </AnalyticsTouchable>
      <View
        pointerEvents="box-none"
        style={styles.tooltip}
        onLayout={({ nativeEvent }) => onTooltip?.(nativeEvent.layout.height)}
      >
        <ButtonTooltip
          arrowTop
          isVisible={isTooltipShown}
          tooltipText={tooltip}
          styleText={styles.words}
          trianglePosition={styles.arrow}
          onPress={open}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  widget: { flexShrink: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  bars: { width: 66, flexShrink: 1, flexDirection: 'row', justifyContent: 'space-between', gap: 2 },
  bar: { width: 32, flexShrink: 1 },
  // To the right, since at the left there may be nothing but the screen's edge.
  tooltip: { position: 'absolute', top: 48, left: -10, width: 180, alignItems: 'flex-start' },
  words: { maxWidth: 180 },
  arrow: { left: 12 },
});
