import { FlashList } from '@shopify/flash-list';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { MissionHistory as MissionRecord } from '#/api/proto/tobrin/gamification/v1/mission';
import { MEADOW } from '#/assets/illustrations/journeyScenes';
import { MissionTarget } from '#/assets/illustrations/missionDrawings';
import { selectAppCountry } from '#/core/appSettings/appSettingsSelectors';
import { useThisMinute } from '#/core/dates/useToday';
import { useFetched } from '#/core/store/useFetched';
import { useSelect } from '#/core/store/useSelect';
import messages, { useText } from '#/i18n/messages';
import { drawnAtOnce } from '#/ui/layout/drawnAtOnce';
import { ListPlaceholder } from '#/ui/ListPlaceholder';
import { H4, PS } from '#/ui/text/Text';
import { MissionHistoryBS } from '../components/MissionHistoryBS';
import { MissionHistoryComponent } from '../components/MissionHistoryComponent';
import { selectMissionsHistory } from '../missionsSelectors';
import { MissionsActions } from '../missionsSlice';
import { pastMission, type PastMission } from '../pastMission';
import { useDayLabel } from '../useDayLabel';
import { useMissionTitle } from '../useMissionTitle';

export function MissionHistory() {
  const missions = useSelect(selectMissionsHistory);
  const fetched = useFetched(MissionsActions.getMissionsHistory, {
    actionCreator: () => MissionsActions.getMissionsHistory({ page: 1, limit: 1000 }),
    eachVisit: true,
  });
  const [opened, setOpened] = useState<PastMission>();

  return (
    <View style={styles.screen}>
      {missions.length ? (
        <FlashList
          {...drawnAtOnce}
          data={missions}
          keyExtractor={({ mission }, index) => mission?.id || String(index)}
          contentContainerStyle={styles.list}
          maintainVisibleContentPosition={{ disabled: true }}
          renderItem={({ item }) => <Row record={item} onOpen={setOpened} />}
        />
      ) : (
        <ListPlaceholder {...fetched}>
          <NoMissions />
        </ListPlaceholder>
      )}
      <MissionHistoryBS isVisible={Boolean(opened)} data={opened} onClose={() => setOpened(undefined)} />
    </View>
  );
}

function Row({ record, onOpen }: { record: MissionRecord; onOpen: (mission: PastMission) => void }) {
  const titleOf = useMissionTitle();
  const dayLabel = useDayLabel();
  const mission = pastMission(record, useSelect(selectAppCountry), useThisMinute());
  const { id, missionCounter, status, endDate, isClaimed, isExpired, chips } = mission;
  return (
    <MissionHistoryComponent
      {...chips}
      missionId={id}
      name={titleOf(missionCounter)}
      status={status}
      date={endDate}
      dateText={dayLabel(endDate)}
      isTreasureDisable={isExpired}
      isPoints={isClaimed && chips.pointsCount}
      onItemPress={() => onOpen(mission)}
    />
  );
}

function NoMissions() {
  const text = useText();
  const { title, body } = messages.app.missionHistory.noMission;
  return (
    <View style={styles.empty}>
      <MissionTarget width={40} height={40} />
      <H4 style={[styles.centred, styles.title]}>{text(title)}</H4>
      <PS style={styles.centred}>{text(body)}</PS>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: MEADOW },
  list: { paddingBottom: 32 },
  empty: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 74 },
  title: { marginTop: 16 },
  centred: { textAlign: 'center' },
});
