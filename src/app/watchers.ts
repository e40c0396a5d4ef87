import { lostAnswerWatchers } from '#/api/lostAnswers/outcome/lostAnswerWatchers';
import { tokenWatchers } from '#/api/token/tokenWorkflows';
import { balanceWatchers } from '#/features/balance/balanceWorkflows';
import { bankAccountsWatchers } from '#/features/bankAccounts/bankAccountsWorkflows';
import { banksWatchers } from '#/features/bankAccounts/banksWorkflows';
import { receiptWatchers } from '#/features/cashback/receiptsWorkflows';
import { charitiesWatchers } from '#/features/charities/charitiesWorkflows';
import { transactionWatchers } from '#/features/payments/transactionWorkflows';
import { brandWatchers } from '#/features/brands/brandsWorkflows';
import { moneyVoucherWatchers } from '#/features/coupons/moneyVouchersWorkflows';
import { redeemWatchers } from '#/features/coupons/redeemsWorkflows';
import { voucherWatchers } from '#/features/coupons/vouchersWorkflows';
import { profileDataWatchers } from '#/features/profile/profileDataWorkflows';
import { lotteryWatchers } from '#/features/challenges/lotteriesWorkflows';
import { trophyWatchers } from '#/features/challenges/trophiesWorkflows';
import { challengeWatchers } from '#/features/challenges/challengesWorkflows';
import { historyRefreshWatchers, infiniteScrollWatchers } from '#/features/feeds/feedWorkflows';
import { impactWatchers } from '#/features/impact/impactWorkflows';
import { guidesWatchers } from '#/features/guides/guidesWorkflows';
import { newsWatchers } from '#/features/news/newsWorkflows';
import { newPackageWatchers } from '#/features/packageData/newPackageWorkflows';
import { surveyWatchers } from '#/features/survey/surveyWorkflows';
import { passwordWatchers } from '#/features/passwordRecovery/passwordWorkflows';
import { registerWatchers } from '#/features/registration/registerWorkflows';
import { householdWatchers } from '#/features/household/householdWatchers';
import { problemReportWatchers } from '#/features/problemReport/problemReportWorkflows';
import { recycleEventWatchers, scannerWatchers } from '#/features/scanner/scannerWorkflows';
import { shoppingListWatchers } from '#/features/shoppingLists/shoppingListWatchers';
import { signInWatchers } from '#/features/signIn/signInWatchers';
import { stationCreationWatchers } from '#/features/stationCreation/stationCreationWorkflows';
import { locationWatchers, stationsWatchers } from '#/features/stations/nearestStationWorkflows';
import { stationTypesWatchers } from '#/features/stations/stationTypesWorkflows';
import { stationWatchers } from '#/features/stations/stationWorkflows';
import { levelWatchers } from '#/features/levels/levelsWorkflows';
import { missionWatchers } from '#/features/missions/missionsWorkflows';
import { streakWatchers } from '#/features/streaks/streaksWorkflows';
import { accountDeletionWatchers } from '#/features/settings/deletionWorkflows';
import { profilePictureWatchers } from '#/features/settings/pictureWorkflows';
import { profilePreferenceWatchers } from '#/features/settings/settingsWorkflows';
import { emailVerificationWatchers } from '#/features/verification/emailVerificationWorkflows';
import { phoneVerificationWatchers } from '#/features/verification/phoneVerificationWorkflows';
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
  ...registerWatchers(),
  ...passwordWatchers(),
  ...phoneVerificationWatchers(),
  ...emailVerificationWatchers(),
  ...profilePictureWatchers(),
  ...profilePreferenceWatchers(),
  ...accountDeletionWatchers(),
  ...profileDataWatchers(),
  ...tokenWatchers(),
  ...lostAnswerWatchers(),
  ...stationWatchers(),
  ...stationTypesWatchers(),
  ...stationCreationWatchers(),
  ...balanceWatchers(),
  ...transactionWatchers(),
  ...charitiesWatchers(),
  ...bankAccountsWatchers(),
  ...banksWatchers(),
  ...crashReportWatchers(),
  ...screenTrackingWatchers(),
  ...countryLanguageWatchers(),
  ...problemReportWatchers(),
  ...newPackageWatchers(),
  ...scannerWatchers(),
  ...stationsWatchers(),
  ...householdWatchers(),
  ...shoppingListWatchers(),
  ...guidesWatchers(),
  ...newsWatchers(),
  ...surveyWatchers(),
  ...brandWatchers(),
  ...voucherWatchers(),
  ...moneyVoucherWatchers(),
  ...redeemWatchers(),
  ...receiptWatchers(),
  ...levelWatchers(),
  ...missionWatchers(),
  ...streakWatchers(),
  ...challengeWatchers(),
  ...lotteryWatchers(),
  ...trophyWatchers(),
  ...infiniteScrollWatchers(),
  ...historyRefreshWatchers(),
  ...impactWatchers(),
  ...recycleEventWatchers(),
];
