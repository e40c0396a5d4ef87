import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import type { MlResult, WizardParams } from '../../wizardParams';

/** What the photo step reports. `featureFlag` names the market's kind of review. */
export const photoEvents = ({ systemId, stationTypeId }: WizardParams, featureFlag: 'auto' | 'manual' | 'none') => ({
  sendPhotoEvent: (result: MlResult | undefined, isML = false) =>
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.STATIONS_REGISTER_STATION_PHOTO, {
      userStationType: systemId,
      stationTypeId,
      predictedStationType: result?.predicted_label,
      featureFlag,
      isML,
      predictedStatus: result?.predicted_status?.toLowerCase(),
    }),
  sendErrorEvent: (errorType: 'wrongPosition' | 'wrongStation' | 'tryAgain', reason?: 'notDetected' | 'timeout') =>
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.STATIONS_REGISTER_STATION_PHOTO_ERROR, {
      errorType,
      stationType: systemId,
      reason,
      stationTypeId,
    }),
});
