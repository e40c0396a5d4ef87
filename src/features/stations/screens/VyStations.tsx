import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { useFetched } from '#/core/store/useFetched';
import { useSelect } from '#/core/store/useSelect';
import { truncateString } from '#/core/text/truncateString';
import { selectTargetPackagesListForRecycle } from '#/features/household/householdSelectors';
import { ScannerActions2 } from '#/features/scanner/scannerSlice';
import messages, { useText } from '#/i18n/messages';
import { colors } from '#/ui/theme/theme';
import { StationMap, type StationMapProps } from '../components/map/StationMap';
import { openStationWizard } from '../components/map/useOwnStations';
import { RoundBadge } from '../components/RoundBadge';
import { NotFoundBottomSheet } from '../components/search/NotFoundBottomSheet';
import { RecyclingModal } from '../components/search/RecyclingModal';
import { SearchOutcome } from '../components/search/SearchOutcome';
import { StationHelpBottomSheet } from '../components/StationHelpBottomSheet';
import { StationActions } from '../stationSlice';
import { selectIsRecyclingModalVisible } from '../stationsSelectors';
import { StationsActions } from '../stationsSlice';
import { StationTypesActions } from '../stationTypesSlice';
import { useDropOff } from './useDropOff';

const LONGEST_NAME = 25;

type Props = { startRecycleFromScanner?: boolean };

/** The map of stations, where packages are dropped off. */
export function VyStations({ startRecycleFromScanner = false }: Props) {
  const navigation = useNavigation<StationMapProps['navigation']>();
  const dispatch = useDispatch();
  const text = useText();
  const { length: amount } = useSelect(selectTargetPackagesListForRecycle);
  const isConfirming = useSelect(selectIsRecyclingModalVisible);
  const [isHelpOpen, setIsHelpOpen] = useState(false);
  const road = useDropOff();

  useEffect(() => {
    return () => {
      dispatch(StationsActions.setStationTypesIds(null));
      dispatch(StationsActions.setViewedStationCard(undefined));
    };
  }, [dispatch]);

  useFetched(StationTypesActions.getStationTypes, { eachVisit: true });
  useFetched(StationActions.getStationsInfo, { eachVisit: true });
  useFetched(StationsActions.getMyStations, { eachVisit: true });
  // Others put packages into a shared bag.
  useFetched(ScannerActions2.getRecyclingBag, { eachVisit: true });

  const { outcome, isOpen } = road;
  const found = outcome && outcome.state !== 'NOT_FOUND' ? outcome : undefined;
  const sheet = found && found.state !== 'FOUND' ? { ...found, state: found.state } : undefined;
  // Stations of open map data may lack a name.
  const stationName = found && (found.station.name || found.station.address);

  function goOn() {
    if (found?.state === 'PHOTO_REJECTED') {
      road.reset();
      dispatch(StationsActions.setStationDetailsTargetId(found.station.id));
    } else if (found?.state === 'STATION_INFO_REJECT' || found?.state === 'STATION_CLOSED') road.reset();
    else if (found) void road.dropOff(found.station);
  }

  return (
    <View style={styles.screen}>
      <StationMap
        navigation={navigation}
        clean={road.isMapCovered}
        isSearch={road.isSearching}
        isDroppingOff={road.isDroppingOff}
        isMapCenter={isOpen && Boolean(found)}
        nearestStationId={isOpen ? found?.station.id : undefined}
        startRecycleFromScanner={startRecycleFromScanner}
        startRecycling={road.search}
        onPressInfoButton={() => setIsHelpOpen(true)}
      />
      <RoundBadge
        isVisible={isConfirming}
        icon="check"
        text={text(messages.app.stationSearch.badge.found, {
          station: truncateString(stationName ?? '', LONGEST_NAME),
        })}
      />
      {road.isMapCovered && <View collapsable={false} style={StyleSheet.absoluteFill} />}
      {sheet && (
        <SearchOutcome
          {...sheet}
          isVisible={isOpen}
          inProgress={road.isSending}
          error={road.error}
          onContinue={goOn}
          onCancel={road.reset}
        />
      )}
      <RecyclingModal
        isVisible={isConfirming}
        stationName={stationName}
        amount={amount}
        inProgress={road.isSending}
        error={road.error}
        onMainPress={goOn}
        onCancelPress={road.reset}
        onClose={road.reset}
      />
      <NotFoundBottomSheet
        isVisible={isOpen && !found}
        createStationPress={() => {
          road.reset();
          openStationWizard();
        }}
        onUpdatePress={() => void road.search()}
        onBackPress={road.reset}
        onClose={road.reset}
      />
      <StationHelpBottomSheet isVisible={isHelpOpen} onDismiss={() => setIsHelpOpen(false)} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.BACKGROUND_WHITE },
});
