import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import type { ScanRecord } from '#/api/records/scan';
import { readRefusal } from '#/api/rest/readRefusal';
import { TownPlan } from '#/assets/illustrations/TownPlan';
import { endSteps, routeTo } from '#/core/navigation/navigationService';
import { DEMO_MAP, DEMO_RECEIPT, DEMO_SCAN } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { selectConfirmDemoScanInProgress } from '#/features/scanner/scannerSelectors';
import { ScannerActions2 } from '#/features/scanner/scannerSlice';
import { StationDrawing } from '#/features/stations/components/markers/StationDrawing';
import messages, { useText } from '#/i18n/messages';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { H4 } from '#/ui/text/Text';
import { scale } from '#/ui/theme/scaling';
import { centred, inRow, sizes } from '#/ui/theme/theme';
import { useRequest } from '#/ui/useRequest';
import { AvailableStationCard } from '../components/AvailableStationCard';
import { Header } from '../components/Header';
import { MapPoint } from '../components/MapPoint';
import { Tooltip } from '../components/Tooltip';
import { useHint } from '../useHint';

const { map, tooltip4, tooltip5 } = messages.app.scanner.demo;

const ICON_SIZE = 36;
const LEGEND = [
  { icon: 'public', label: map.publicBin },
  { icon: 'private', label: map.privateBin },
] as const;

/** The demo's second screen: a drawn map with a station next to the user, wherever the phone really is. */
export function Map({ items }: { items: ScanRecord[] | undefined }) {
  const dispatch = useDispatch();
  const text = useText();
  const navigation = useNavigation();
  const { send } = useRequest(ScannerActions2.confirmDemoScan);
  const isRecycling = useSelect(selectConfirmDemoScanInProgress);
  const [isWelcoming, setIsWelcoming] = useState(true);
  const dropOffHint = useHint();
  const station = useHint();

  /** A demo that has failed is no news to a user who has left it. */
  function fail(errorResponse: unknown) {
    if (readRefusal(errorResponse).isCancelled) return true;
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.DEMO_RECYCLE_ERROR, { errorResponse });
    return !navigation.isFocused();
  }

  async function recycle() {
    const answer = await send({}, fail);
    if (!answer) return;
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.DEMO_RECYCLE, { data: answer.result });
    dispatch(ScannerActions2.setIsDemoScanFinished(true));
    // The steps are over, also for who has gone back or elsewhere meanwhile.
    endSteps([DEMO_SCAN, DEMO_MAP], routeTo(DEMO_RECEIPT, { items }));
  }

  function closeWelcome() {
    setIsWelcoming(false);
    dropOffHint.showSoon();
  }

  function search() {
    dropOffHint.hide();
    station.showSoon();
  }

  const bubble = { arrowDirection: 'top', showButton: true, tooltipStyle: styles.tooltip } as const;
  return (
    <View style={styles.screen}>
      <View style={StyleSheet.absoluteFill}>
        <TownPlan />
      </View>
      <Header origin="map" />
      <View style={styles.legend}>
        {LEGEND.map(({ icon, label }) => (
          <View key={icon} style={styles.entry}>
            <StationDrawing icon={icon} size={ICON_SIZE} />
            <H4>{text(label)}</H4>
          </View>
        ))}
      </View>
      <View style={styles.town}>
        <View style={styles.publicStation}>
          <StationDrawing icon="public" size={48} />
        </View>
        <View style={styles.position}>
          <MapPoint isSearch={station.isShown} showTheAnimation={station.isShown} />
          {!isWelcoming && (
            <View style={styles.demoStation}>
              <StationDrawing icon="private" size={ICON_SIZE} />
            </View>
          )}
        </View>
      </View>
      <View style={styles.foot}>
        <Tooltip
          {...bubble}
          visible={isWelcoming}
          message={text(tooltip4.title)}
          description={text(tooltip4.desc)}
          onClose={closeWelcome}
        />
        <Tooltip
          {...bubble}
          visible={dropOffHint.isShown}
          message={text(tooltip5.title)}
          description={text(tooltip5.desc)}
          onClose={search}
        />
        <AvailableStationCard isVisible={station.isShown} isRecycling={isRecycling} onRecyclePress={recycle} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden' },
  legend: { padding: sizes.SPACING_S },
  entry: { ...inRow, gap: sizes.SPACING_XS },
  /** What the tallest tooltip leaves free, so that nothing moves from step to step. */
  town: { flex: 1, ...centred, marginBottom: 230 },
  publicStation: { position: 'absolute', top: '5%', left: scale(280) },
  position: { position: 'absolute' },
  demoStation: { position: 'absolute', top: 20, left: 72 },
  foot: { position: 'absolute', left: 0, right: 0, bottom: sizes.SPACING_BASE },
  tooltip: { width: '95%' },
});
