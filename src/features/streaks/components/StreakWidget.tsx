import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { selectIsShowStreaks } from '#/core/appInfo/accessLevels';
import { useThisMinute } from '#/core/dates/useToday';
import { useSelect } from '#/core/store/useSelect';
import { WidgetSpinner } from '#/features/journey/components/WidgetSpinner';
import { RewardPicture } from '#/features/rewards/components/RewardPicture';
import messages, { useText } from '#/i18n/messages';
import { lazyComponent } from '#/platform/lazyComponent';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { AnalyticsTouchable } from '#/ui/button/AnalyticsTouchable';
import { useHasBeen } from '#/core/components/useHasBeen';
import { H4 } from '#/ui/text/Text';
import { dailyStreakOf, progressOf } from '../streakFacts';
import { getStreakDailyImage } from '../streakPictures';
import { selectActiveStreaks } from '../streaksSelectors';
import { useFetchedStreaks } from '../useFetchedStreaks';

const StreakBS = lazyComponent(() => import('./StreakBS'), 'StreakBS');

/** The days in a row, in the scanner's header. */
export function StreakWidget() {
  const text = useText();
  const isOn = useSelect(selectIsShowStreaks);
  const streaks = useSelect(selectActiveStreaks);
  const { phase } = useFetchedStreaks();
  const [isOpen, setOpen] = useState(false);
  const wasOpened = useHasBeen(isOpen);
  const now = useThisMinute();
  const daily = dailyStreakOf(streaks);
  if (isOn && phase === 'awaited') return <WidgetSpinner minWidth={50} />;
  if (!daily) return null;

  const { count, expireAt } = progressOf(daily);
  const { id: streakId, status, streak: { rewards, rewardsPerTime } = {} } = daily;
  return (
    <View>
      <AnalyticsTouchable
        accessibilityLabel={`${text(messages.app.streaks.dailyStreak.subTitle)}: ${count}`}
        style={styles.row}
        analyticsEvent={ANALYTICS_EVENTS.USER_CLICK_STREAKS}
        analyticsEventPayload={{
          origin: 'scanner_header',
          streakId,
          rewards,
          rewardsPerTime,
          status,
          streakInRow: count,
        }}
        onPress={() => setOpen(true)}
      >
        <RewardPicture icon={getStreakDailyImage(count, status, expireAt, 'default', now)} size={36} />
        <H4>{count}</H4>
      </AnalyticsTouchable>
      {wasOpened && <StreakBS isVisible={isOpen} data={streaks} onClose={() => setOpen(false)} />}
    </View>
  );
}

const styles = StyleSheet.create({ row: { minWidth: 50, flexDirection: 'row', alignItems: 'center', gap: 4 } });
