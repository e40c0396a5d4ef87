import * as routes from '#/core/routes';
import messages from '#/i18n/messages';
import { lazyComponent } from '#/platform/lazyComponent';
import { colors } from '#/ui/theme/theme';
import { STATUS_BAR_CONFIGS } from '#/ui/withStatusBarColor';
import { defaultNavigationOptions } from '../headerStyles';
import { createStack } from './createStack';
import { howItWorks } from './howItWorks';
import { closable, hidden, titled, withBackButton, type StackRoute, type StackRoutes } from './StackRoute';

const { AUTH_BLACK, GREEN, GREEN_DARK } = STATUS_BAR_CONFIGS;
const demo = {
  header: hidden,
  statusBar: { backgroundColor: colors.MAIN_BLUE_300, barStyle: 'light-content' },
} satisfies Partial<StackRoute>;
const takePhoto = titled(messages.app.stations.createStation.header.takePhoto);
const newStation = titled(messages.app.stations.createStation.header);
const stationForm = lazyComponent(() => import('#/features/stationCreation/screens/VyStationForm'), 'VyStationForm');

export const scannerRoutes = {
  [routes.SCANNER_INIT]: {
    screen: lazyComponent(() => import('#/features/scanner/screens/Scanner'), 'Scanner'),
    // No white page flashes up between the splash and the camera.
    header: { ...hidden, cardStyle: { backgroundColor: 'black' } },
    transition: 'fade',
  },
  [routes.SCANNER_INFO]: {
    screen: lazyComponent(() => import('#/features/scanner/screens/ScannerInfo'), 'ScannerInfo'),
    header: titled(messages.app.scanner.infoScreen.header),
  },
  [routes.SCANNER_RECEIPT]: {
    header: hidden,
    screen: lazyComponent(() => import('#/features/receipt/screens/ScannerReceipt'), 'ScannerReceipt'),
  },
  [routes.CHARITY_DETAILS_STATIONS]: {
    screen: lazyComponent(() => import('#/features/charities/screens/CharityDetails'), 'CharityDetails'),
  },
  [routes.DEPOSIT_VALUE_BRAND_LIST]: {
    header: titled(messages.app.helpCenter.recyclableProducts.header.title),
    screen: lazyComponent(() => import('#/features/brands/screens/RecyclableProducts'), 'RecyclableProducts'),
  },

  // Recycling bag and households
  [routes.RECYCLING_BAG]: {
    header: hidden,
    screen: lazyComponent(() => import('#/features/recyclingBag/screens/RecyclingBag'), 'RecyclingBag'),
  },
  [routes.RECYCLING_BAG_EDIT]: {
    screen: lazyComponent(() => import('#/features/recyclingBag/screens/EditRecyclingBag'), 'EditRecyclingBag'),
    header: closable(messages.app.household.editPackage.title),
  },
  [routes.HOUSEHOLD_SETTINGS]: {
    screen: lazyComponent(() => import('#/features/household/screens/HouseholdSettings'), 'HouseholdSettings'),
    header: titled(messages.app.shoppingList.title.settings),
  },
  [routes.HOUSEHOLD_QR_SHARE]: {
    screen: lazyComponent(() => import('#/features/household/screens/HouseholdQRShare'), 'HouseholdQRShare'),
    statusBar: GREEN,
  },
  [routes.SHARED_RECYCLING_BAGS]: {
    screen: lazyComponent(() => import('#/features/household/screens/SharedRecyclingBags'), 'SharedRecyclingBags'),
    header: withBackButton,
  },
  [routes.CREATE_RECYCLING_BAG]: {
    screen: lazyComponent(() => import('#/features/household/screens/CreateRecyclingBag'), 'CreateRecyclingBag'),
    header: withBackButton,
  },
  [routes.FETCHING_NEW_BAG]: {
    screen: lazyComponent(() => import('#/features/household/screens/FetchingNewBag'), 'FetchingNewBag'),
    header: hidden,
    transition: 'fade_from_bottom',
  },
  [routes.HOUSEHOLD_MOVE_CONFIRM]: {
    screen: lazyComponent(() => import('#/features/household/screens/HouseholdMoveConfirm'), 'HouseholdMoveConfirm'),
    header: hidden,
    transition: 'fade_from_bottom',
  },

  [routes.CONFIRM_SCAN]: {
    screen: lazyComponent(() => import('#/features/scanner/screens/ConfirmScan'), 'ConfirmScan'),
  },
  [routes.REPORT_PACKAGE]: {
    header: titled(messages.app.scanner.addPackage.report.title),
    screen: lazyComponent(() => import('#/features/packageData/screens/ReportPackage'), 'ReportPackage'),
  },
  [routes.SCANNER_HOW_IT_WORKS]: howItWorks,

  // Creating a station, step by step
  [routes.SCANNER_CREATE_STATION_INFO]: {
    screen: lazyComponent(() => import('#/features/stationCreation/screens/older/InfoScreen'), 'InfoScreen'),
    header: titled(messages.app.stations.createStation.inforScreens.header),
  },
  [routes.SCANNER_CREATE_STATION_SELECT_ACCESS]: {
    screen: lazyComponent(
      () => import('#/features/stationCreation/screens/older/accessSteps'),
      'VyRegistrationStationType',
    ),
    header: newStation,
  },
  [routes.SCANNER_CREATE_STATION_KIND_OF_STATION]: {
    screen: lazyComponent(
      () => import('#/features/stationCreation/screens/older/accessSteps'),
      'VyRegisterStationKindOfStation',
    ),
    header: newStation,
  },
  [routes.SCANNER_CREATE_STATION_KIND_OF_STATION_NEW]: {
    screen: lazyComponent(
      () => import('#/features/stationCreation/screens/VyRegisterStationKindOfStationNew'),
      'VyRegisterStationKindOfStationNew',
    ),
    header: hidden,
  },
  [routes.SCANNER_CREATE_STATION_SELECT_BUILDING]: {
    screen: lazyComponent(() => import('#/features/stationCreation/screens/older/homeSteps'), 'BuildingType'),
    header: hidden,
  },
  [routes.SCANNER_CREATE_STATION_SELECT_MATERIALS]: {
    screen: lazyComponent(
      () => import('#/features/stationCreation/screens/RegisterStationMaterials'),
      'RegisterStationMaterials',
    ),
    header: hidden,
  },
  [routes.SCANNER_CREATE_STATION_SELECT_BIN_LOCATION]: {
    screen: lazyComponent(() => import('#/features/stationCreation/screens/older/homeSteps'), 'BinLocation'),
    header: newStation,
  },
  [routes.SCANNER_CREATE_STATION_SELECT_REYCLING_BIN]: {
    screen: lazyComponent(() => import('#/features/stationCreation/screens/older/homeSteps'), 'BinType'),
    header: newStation,
  },
  [routes.SCANNER_CREATE_STATION_SELECT_BIN_DISTANCE]: {
    screen: lazyComponent(() => import('#/features/stationCreation/screens/older/homeSteps'), 'BinDistance'),
    header: newStation,
  },
  [routes.SCANNER_CREATE_STATION_TAKE_PHOTO]: {
    screen: lazyComponent(() => import('#/features/stationCreation/screens/VyTakeStationPhoto'), 'VyTakeStationPhoto'),
    header: hidden,
  },
  [routes.SCANNER_CREATE_STATION_CONFIRM_LOCATION]: {
    screen: lazyComponent(() => import('#/features/stationCreation/screens/ConfirmLocation'), 'ConfirmLocation'),
    header: hidden,
  },
  [routes.SCANNER_STATION_FORM]: { screen: stationForm, header: hidden },
  [routes.ONBOARDING_CREATE_STATIONS_NEARBY]: {
    screen: lazyComponent(
      () => import('#/features/stationCreation/screens/NearbyPublicStations'),
      'NearbyPublicStations',
    ),
    header: hidden,
  },

  // Packages that the service doesn't know
  [routes.SCANNER_NEW_PACKAGE_PHOTO]: {
    screen: lazyComponent(() => import('#/features/packageData/screens/NewPackagePhoto'), 'NewPackagePhoto'),
    header: hidden,
    statusBar: AUTH_BLACK,
  },
  [routes.SCANNER_NEW_PACKAGE_PHOTO_BACK]: {
    header: titled(messages.app.scanner.addPackage.form.title),
    screen: lazyComponent(() => import('#/features/packageData/screens/NewPackagePhotoBack'), 'NewPackagePhotoBack'),
  },
  [routes.SCANNER_NEW_PACKAGE_FORM]: {
    header: titled(messages.app.scanner.addPackage.form.title),
    screen: lazyComponent(() => import('#/features/packageData/screens/NewPackageForm'), 'NewPackageForm'),
  },
  [routes.SCANNER_NEW_PACKAGE_LAST_CHECK]: {
    screen: lazyComponent(() => import('#/features/packageData/screens/NewPackageLastCheck'), 'NewPackageLastCheck'),
    header: hidden,
    statusBar: GREEN_DARK,
  },

  // Stations
  [routes.STATIONS]: {
    screen: lazyComponent(() => import('#/features/stations/screens/VyStations'), 'VyStations'),
    header: titled(messages.app.stations.header.title),
  },
  [routes.STATION_REPORT]: {
    screen: lazyComponent(() => import('#/features/stations/screens/ReportStation'), 'ReportStation'),
    header: titled(messages.app.stations.stationDetails.reportAProblem),
  },
  [routes.STATION_REPORT_TAKE_PHOTO]: {
    screen: lazyComponent(() => import('#/features/stations/screens/ReportStationPhoto'), 'ReportStationPhoto'),
    header: takePhoto,
  },
  [routes.STATION_UPDATE_PHOTO]: {
    screen: lazyComponent(
      () => import('#/features/stationCreation/screens/VyUpdateStationPhoto'),
      'VyUpdateStationPhoto',
    ),
    header: takePhoto,
  },
  [routes.STATIONS_STATION_FORM]: { screen: stationForm, header: hidden },

  [routes.DEMO_SCAN]: {
    ...demo,
    screen: lazyComponent(() => import('#/features/demo/screens/DemoScan'), 'DemoScan'),
  },
  [routes.DEMO_MAP]: { ...demo, screen: lazyComponent(() => import('#/features/demo/screens/Map'), 'Map') },
  [routes.DEMO_RECEIPT]: {
    ...demo,
    screen: lazyComponent(() => import('#/features/demo/screens/Receipt'), 'Receipt'),
  },

  [routes.REPORT_SUCCESS]: {
    screen: lazyComponent(() => import('#/features/stations/screens/SuccessScreenReport'), 'SuccessScreenReport'),
    header: hidden,
  },
  [routes.STATION_SUBMITTED]: {
    screen: lazyComponent(() => import('#/features/stationCreation/screens/StationFormSuccess'), 'StationFormSuccess'),
    header: hidden,
  },
  [routes.SCANNER_NEW_PACKAGE_RECEIPT]: {
    screen: lazyComponent(() => import('#/features/packageData/screens/NewPackageReceipt'), 'NewPackageReceipt'),
    header: hidden,
  },
} satisfies StackRoutes;

export const ScannerStack = createStack(scannerRoutes, defaultNavigationOptions());
