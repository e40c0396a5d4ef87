import { tokenWatchers } from '#/api/token/tokenWorkflows';
import { balanceWatchers } from '#/features/balance/balanceWorkflows';
import { guidesWatchers } from '#/features/guides/guidesWorkflows';
import { problemReportWatchers } from '#/features/problemReport/problemReportWorkflows';
import { recycleEventWatchers, scannerWatchers } from '#/features/scanner/scannerWorkflows';
import { signInWatchers } from '#/features/signIn/signInWatchers';
import { locationWatchers, stationsWatchers } from '#/features/stations/nearestStationWorkflows';
import { stationTypesWatchers } from '#/features/stations/stationTypesWorkflows';
import { stationWatchers } from '#/features/stations/stationWorkflows';
import { levelWatchers } from '#/features/levels/levelsWorkflows';
import { missionWatchers } from '#/features/missions/missionsWorkflows';
import { streakWatchers } from '#/features/streaks/streaksWorkflows';
import { termsWatchers } from '#/features/terms/termsWorkflows';
import { deepLinkWatchers } from '#/navigation/deepLinkWatchers';
import { crashReportWatchers } from '#/services/crashReports/crashReportWorkflows';
import { permissionSnapshotWatchers } from '#/services/permissions/permissionSnapshotWorkflows';
import { screenTrackingWatchers } from '#/services/screenTracking/screenTrackingWorkflows';
import { appStartWatchers } from './start/appStartWorkflows';
import { countryLanguageWatchers } from './start/countryLanguageWorkflows';
import { lifecycleWatchers } from './start/lifecycleWatchers';

/** Every background workflow of the app, in the order in which they start. */
export const watchers = [
  ...permissionSnapshotWatchers(),
  ...locationWatchers(),
  ...lifecycleWatchers(),
  ...appStartWatchers(),
  ...deepLinkWatchers(),
  ...signInWatchers(),
  ...termsWatchers(),
  ...tokenWatchers(),
  ...stationWatchers(),
  ...stationTypesWatchers(),
  ...balanceWatchers(),
  ...crashReportWatchers(),
  ...screenTrackingWatchers(),
  ...countryLanguageWatchers(),
  ...problemReportWatchers(),
  ...scannerWatchers(),
  ...stationsWatchers(),
  ...guidesWatchers(),
  ...levelWatchers(),
  ...missionWatchers(),
  ...streakWatchers(),
  ...recycleEventWatchers(),
];
