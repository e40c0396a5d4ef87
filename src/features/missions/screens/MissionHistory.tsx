import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { MEADOW } from '#/assets/illustrations/journeyScenes';
import { MissionTarget } from '#/assets/illustrations/missionDrawings';
import { selectAppCountry } from '#/core/appSettings/appSettingsSelectors';
import { useFetched } from '#/core/store/useFetched';
import { useSelect } from '#/core/store/useSelect';
import messages, { useText } from '#/i18n/messages';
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
  const titleOf = useMissionTitle();
  const dayLabel = useDayLabel();
  const country = useSelect(selectAppCountry);
  const missions = useSelect(selectMissionsHistory).map((record) => pastMission(record, country));
  const fetched = useFetched(MissionsActions.getMissionsHistory, {
    ask: () => MissionsActions.getMissionsHistory({ page: 1, limit: 1000 }),
    eachVisit: true,
  });
  const [opened, setOpened] = useState<PastMission>();

  return (
    <View style={styles.screen}>
      <FlatList
        data={missions}
        ListEmptyComponent={
          <ListPlaceholder {...fetched}>
            <NoMissions />
          </ListPlaceholder>
        }
        keyExtractor={({ id }, index) => id || String(index)}
        contentContainerStyle={styles.list}
        renderItem={({ item }) => (
          <MissionHistoryComponent
            {...item.chips}
            missionId={item.id}
            name={titleOf(item.missionCounter)}
            status={item.status}
            date={item.endDate}
            dateText={dayLabel(item.endDate)}
            isTreasureDisable={item.isExpired}
            isPoints={item.isClaimed && item.chips.pointsCount}
            onItemPress={() => setOpened(item)}
          />
        )}
      />
      <MissionHistoryBS isVisible={Boolean(opened)} data={opened} onClose={() => setOpened(undefined)} />
    </View>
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
  list: { flexGrow: 1, paddingBottom: 32 },
  empty: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 74 },
  title: { marginTop: 16 },
  centred: { textAlign: 'center' },
});
