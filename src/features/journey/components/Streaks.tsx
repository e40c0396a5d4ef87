import { Campfire } from '#/assets/illustrations/journeyScenes';
import { selectIsShowStreaks } from '#/core/appInfo/accessLevels';
import { useWhen } from '#/core/components/useWhen';
import { useSelect } from '#/core/store/useSelect';
import { StreakList } from '#/features/streaks/components/StreakList';
import { dailyStreakOf } from '#/features/streaks/streakFacts';
import { selectActiveStreaks } from '#/features/streaks/streaksSelectors';
import type { StreakRecord } from '#/features/streaks/streaksSlice';
import { useFetchedStreaks } from '#/features/streaks/useFetchedStreaks';
import messages, { useText } from '#/i18n/messages';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { IntercomService } from '#/services/chat/IntercomService';
import { EmptyState } from '#/ui/layout/EmptyState';
import { ListPlaceholder } from '#/ui/ListPlaceholder';
import { Chip } from './Chip';
import { ScenicTab } from './ScenicTab';
import { Twinkles } from './Twinkles';

const inRow = (streak?: StreakRecord) => streak?.tasks.find(({ streakInRow }) => streakInRow)?.streakInRow;

export function Streaks() {
  const text = useText();
  const isOn = useSelect(selectIsShowStreaks);
  const fetched = useFetchedStreaks({ eachVisit: true });
  const streaks = useSelect(selectActiveStreaks);
  const { header } = messages.app.streaks;

  useWhen(isOn, () => {
    for (const data of streaks) {
      void AnalyticsService.sendEvent(ANALYTICS_EVENTS.VIEW_STREAKS, {
        origin: 'journey',
        source: 'streaks_page',
        streakId: data.id,
        status: data.status,
        streakInRow: inRow(data),
        data,
      });
    }
  });

  return (
    <ScenicTab
      title={text(header.title)}
      scene={
        <>
          <Campfire width="100%" height="100%" isLit={Boolean(inRow(dailyStreakOf(streaks)))} />
          <Twinkles />
        </>
      }
      chip={
        <Chip
          isOnDark
          label={text(header.button2.title)}
          analyticsEvent={ANALYTICS_EVENTS.STREAKS_CLICK_HELP}
          onPress={() => IntercomService.openStreaksTabPageArticle()}
        />
      }
    >
      {streaks.length ? (
        <StreakList streaks={streaks} />
      ) : (
        <ListPlaceholder
          {...fetched}
          {...(!isOn && { phase: 'ready' })}
          loaderText={text(messages.app.missionsTab.loadingText)}
        >
          <EmptyState title={text(messages.app.history.noContent.title)} />
        </ListPlaceholder>
      )}
    </ScenicTab>
  );
}
