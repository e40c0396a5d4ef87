import { ScrollView, StyleSheet, View } from 'react-native';
import { MEADOW, MissionsBanner } from '#/assets/illustrations/journeyScenes';
import { GreyTarget, MissionTarget } from '#/assets/illustrations/missionDrawings';
import { selectIsShowMissions } from '#/core/appInfo/accessLevels';
import { useOnMount } from '#/core/components/useOnMount';
import { MISSIONS_ERROR_MESSAGES } from '#/core/constants';
import { dayjs } from '#/core/dates/dayjs';
import { formatDateddddMMMD, formatDateMMMMD } from '#/core/dates/formatDate';
import { useThisMinute } from '#/core/dates/useToday';
import { useInLanguage } from '#/core/locale/useInLanguage';
import { navigate } from '#/core/navigation/navigationService';
import { MISSIONS_HISTORY } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { MissionCard } from '#/features/missions/components/MissionCard';
import { missionEventPayload } from '#/features/missions/missionEventPayload';
import {
  selectActiveMission,
  selectMissionValidation,
  selectRewardScheme,
} from '#/features/missions/missionsSelectors';
import { taskRows } from '#/features/missions/taskRows';
import { useFetchedMission } from '#/features/missions/useFetchedMission';
import { useMissionTitle } from '#/features/missions/useMissionTitle';
import messages, { useText } from '#/i18n/messages';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { IntercomService } from '#/services/chat/IntercomService';
import { EmptyState } from '#/ui/layout/EmptyState';
import { useKeptScroll } from '#/ui/layout/useKeptScroll';
import { ListPlaceholder } from '#/ui/ListPlaceholder';
import { H2 } from '#/ui/text/Text';
import { Chip } from './Chip';
import { Twinkles } from './Twinkles';

type Props = { handleSetActiveTabIndex: (index: number) => void };

const { missionsTab, scanner } = messages.app;

export function Missions({ handleSetActiveTabIndex }: Props) {
  const text = useText();
  const isOn = useSelect(selectIsShowMissions);
  const fetched = useFetchedMission({ eachVisit: true });
  const mission = useSelect(selectActiveMission);
  const validation = useSelect(selectMissionValidation);
  const { isMissionValid, validationError, nextMissionDate } = validation ?? {};
  const hasCards = isMissionValid || validationError || nextMissionDate;

  useOnMount(() => {
    if (!isOn) return;
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.VIEW_MISSION, {
      origin: 'journey',
      source: 'mission_page',
      ...missionEventPayload(mission, !isMissionValid),
    });
  });

  return (
    <ScrollView {...useKeptScroll('missions')} style={styles.tab}>
      <View style={styles.titleRow}>
        <H2 style={styles.title}>{text(missionsTab.titleMain)}</H2>
        <Chip
          label={text(missionsTab.historyButton)}
          analyticsEvent={ANALYTICS_EVENTS.MISSIONS_CLICK_HISTORY}
          onPress={() => navigate(MISSIONS_HISTORY)}
        />
        <Chip
          label={text(missionsTab.helpButton)}
          analyticsEvent={ANALYTICS_EVENTS.MISSIONS_CLICK_HELP}
          onPress={() => IntercomService.openMissionsTabPageArticle()}
        />
      </View>
      <View style={styles.banner}>
        <MissionsBanner width="100%" height="100%" />
        <Twinkles />
      </View>
      <ListPlaceholder {...fetched} {...(!isOn && { phase: 'ready' })} loaderText={text(missionsTab.loadingText)}>
        {hasCards ? (
          <View style={styles.cards}>
            <ActiveMission />
            <NextMission handleSetActiveTabIndex={handleSetActiveTabIndex} />
          </View>
        ) : (
          <EmptyState title={text(messages.app.history.noContent.title)} />
        )}
      </ListPlaceholder>
    </ScrollView>
  );
}

function ActiveMission() {
  const text = useText();
  const { missionCounter, expireDate, tasks } = useSelect(selectActiveMission) ?? {};
  const { isMissionValid, validationError = '' } = useSelect(selectMissionValidation) ?? {};
  const rewardScheme = useSelect(selectRewardScheme);
  const date = useInLanguage(formatDateMMMMD)(expireDate);
  const card = { title: useMissionTitle()(missionCounter), Icon: MissionTarget };

  if (isMissionValid) {
    return (
      <MissionCard
        {...card}
        subTitle={date && `${text(scanner.missionsBS.dateText)} ${date}`}
        tasksList={taskRows(tasks)}
        rewardScheme={rewardScheme}
      />
    );
  }
  if (!Object.hasOwn(MISSIONS_ERROR_MESSAGES, validationError)) return null;
  const { subTitle, note } = missionsTab.anotherDevice;
  return (
    <MissionCard
      {...card}
      status={MISSIONS_ERROR_MESSAGES.WRONG_DEVICEUID}
      subTitle={text(subTitle)}
      bottomNote={text(note)}
    />
  );
}

function NextMission({ handleSetActiveTabIndex }: Props) {
  const text = useText();
  const titleOf = useMissionTitle();
  const formatDate = useInLanguage(formatDateddddMMMD);
  const now = useThisMinute();
  const mission = useSelect(selectActiveMission);
  const { isMissionValid = false, nextMissionDate, nextMissionCounter } = useSelect(selectMissionValidation) ?? {};
  if (!nextMissionDate || !nextMissionCounter) return null;

  const { unlockItem } = missionsTab.historyList;
  const subTitle =
    mission && dayjs(nextMissionDate).valueOf() <= now
      ? text(unlockItem.datePassed, { number: mission.missionCounter })
      : `${text(unlockItem)} ${formatDate(nextMissionDate)}`;
  return (
    <MissionCard
      isNotReady
      status="LOCKED"
      title={titleOf(nextMissionCounter)}
      Icon={GreyTarget}
      {...{ subTitle, isMissionValid, handleSetActiveTabIndex }}
    />
  );
}

const styles = StyleSheet.create({
  tab: { backgroundColor: MEADOW },
  titleRow: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    paddingTop: 16,
    paddingHorizontal: 16,
    backgroundColor: '#ECF8E3',
  },
  title: { flex: 1 },
  banner: { width: '100%', aspectRatio: 1 / 0.32 },
  cards: { paddingVertical: 16 },
});
