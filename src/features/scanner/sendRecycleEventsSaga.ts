import { call, select } from 'typed-redux-saga';
import { selectAppCountry } from '#/core/appSettings/appSettingsSelectors';
import { selectId } from '#/core/user/userSelectors';
import { getBalanceSaga } from '#/features/balance/balanceWorkflows';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { MixpanelService } from '#/services/analytics/MixpanelService';
import { selectRoot } from './scannerSelectors';

const { SCANS_SCAN_SUCCESS, SCANS_VALIDATED_SCAN_SUCCESS, COLLECTED_SCANS_EVENT } = ANALYTICS_EVENTS;

/** Reports the packages of the last drop-off. */
export function* sendRecycleEventsSaga() {
  const dropOff = yield* select(selectRoot());
  const appCountryCode = yield* select(selectAppCountry());
  const recycler = yield* select(selectId());
  const collectedScans = (dropOff.supportedMaterialScans ?? []).map((scan) => ({
    ...scan,
    location: dropOff.finalUserRecycleLocation,
    distance: dropOff.distanceToRecycleScanStation,
    station: { ...dropOff.recycleStationInfo, ...dropOff.recycleStationExtraInfo },
    stationId: dropOff.recycleStationInfo?.id,
    status: 'scanStatus/SUCCESS',
    recycler,
  }));

  const reports = collectedScans.flatMap((scanData) =>
    [SCANS_SCAN_SUCCESS, SCANS_VALIDATED_SCAN_SUCCESS].map((event) =>
      AnalyticsService.sendEvent(event, { scanData, appCountryCode, wasValidated: true }),
    ),
  );
  yield* call(() => Promise.all(reports));
  yield* call(AnalyticsService.sendEvent, COLLECTED_SCANS_EVENT, { collectedScans, appCountryCode });
  MixpanelService.flush();
  yield* call(getBalanceSaga);
}
