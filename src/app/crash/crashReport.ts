import { isRelease, selectRoot as selectApp } from '#/core/app/appSelectors';
import { selectLocale, selectSelectedCountry } from '#/core/appSettings/appSettingsSelectors';
import { COUNTRY_MAP } from '#/core/config/locales';
import { getCurrentRouteForErrorBoundary } from '#/core/navigation/navigationService';
import { getBuildNumbers } from '#/core/versions/getBuildNumbers';
import { formatMessage } from '#/i18n/messages';
import type { FallbackProps } from '#/platform/ErrorBoundary';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { getDevicePermissionsInfo } from '#/services/permissions/getDevicePermissionsInfo';
import { withoutPrivateData } from '#/services/withoutSecrets';
import type { RootState } from '../reducers';

function reportableRoute() {
  const { name, params } = getCurrentRouteForErrorBoundary() ?? {};
  return name ? { name, params: withoutPrivateData(params) } : {};
}

/** Describes the crash, tells analytics of it, and gives the record for the crash reporter and the service. */
export async function gatherCrashReport({ error, info }: Pick<FallbackProps, 'error' | 'info'>, state: RootState) {
  const { country, countryCode } = selectSelectedCountry()(state);
  const { name, message, stack } = error;
  const { camera, cameraRoll, location } = await getDevicePermissionsInfo();
  const place = {
    countryCode: COUNTRY_MAP[countryCode],
    lang: selectLocale()(state),
    networkType: selectApp()(state).networkType,
  };
  const route = reportableRoute();
  const build = getBuildNumbers(isRelease()());

  void AnalyticsService.sendEvent(ANALYTICS_EVENTS.APP_CRASH, {
    stack,
    ...info,
    message,
    ...place,
    ...route,
    ...build,
  });
  return {
    problem: 'app_crash',
    description: '',
    contact: false,
    collectedData: {
      error: { name, message, stack },
      info,
      country: formatMessage(country),
      ...place,
      camera,
      cameraRoll,
      location,
      ...route,
      ...build,
    },
  };
}
