import { STATUS_BAR_CONFIGS } from '#/core/limits';
import {
  CHARITY_DETAILS_STATIONS,
  CONFIRM_SCAN,
  CREATE_RECYCLING_BAG,
  DEMO_MAP,
  DEMO_RECEIPT,
  DEMO_SCAN,
  DEPOSIT_VALUE_BRAND_LIST,
  FETCHING_NEW_BAG,
  HOUSEHOLD_MOVE_CONFIRM,
  HOUSEHOLD_QR_SHARE,
  HOUSEHOLD_SETTINGS,
  ONBOARDING_CREATE_STATIONS_NEARBY,
  RECYCLING_BAG,
  RECYCLING_BAG_EDIT,
  REPORT_PACKAGE,
  REPORT_SUCCESS,
  SCANNER_CREATE_STATION_CONFIRM_LOCATION,
  SCANNER_CREATE_STATION_INFO,
  SCANNER_CREATE_STATION_KIND_OF_STATION,
  SCANNER_CREATE_STATION_KIND_OF_STATION_NEW,
  SCANNER_CREATE_STATION_SELECT_ACCESS,
  SCANNER_CREATE_STATION_SELECT_BIN_DISTANCE,
  SCANNER_CREATE_STATION_SELECT_BIN_LOCATION,
  SCANNER_CREATE_STATION_SELECT_BUILDING,
  SCANNER_CREATE_STATION_SELECT_MATERIALS,
  SCANNER_CREATE_STATION_SELECT_REYCLING_BIN,
  SCANNER_CREATE_STATION_TAKE_PHOTO,
  SCANNER_HOW_IT_WORKS,
  SCANNER_INFO,
  SCANNER_INIT,
  SCANNER_NEW_PACKAGE_FORM,
  SCANNER_NEW_PACKAGE_LAST_CHECK,
  SCANNER_NEW_PACKAGE_PHOTO,
  SCANNER_NEW_PACKAGE_PHOTO_BACK,
  SCANNER_NEW_PACKAGE_RECEIPT,
  SCANNER_RECEIPT,
  SCANNER_STATION_FORM,
  SHARED_RECYCLING_BAGS,
  STATION_REPORT,
  STATION_REPORT_TAKE_PHOTO,
  STATION_SUBMITTED,
  STATION_UPDATE_PHOTO,
  STATIONS,
  STATIONS_STATION_FORM,
} from '#/core/routes';
import messages from '#/i18n/messages';
import { lazyComponent } from '#/platform/lazyComponent';
import { colors } from '#/ui/theme/theme';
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
  [SCANNER_INIT]: {
    screen: lazyComponent(() => import('#/features/scanner/screens/Scanner'), 'Scanner'),
    // No white page flashes up between the splash and the camera.
    header: { ...hidden, cardStyle: { backgroundColor: 'black' } },
    transition: 'fade',
  },
  [SCANNER_INFO]: {
    screen: lazyComponent(() => import('#/features/scanner/screens/ScannerInfo'), 'ScannerInfo'),
    header: titled(messages.app.scanner.infoScreen.header),
  },
  [SCANNER_RECEIPT]: {
    header: hidden,
    screen: lazyComponent(() => import('#/features/receipt/screens/ScannerReceipt'), 'ScannerReceipt'),
  },
  [CHARITY_DETAILS_STATIONS]: {
    screen: lazyComponent(() => import('#/features/charities/screens/CharityDetails'), 'CharityDetails'),
  },
  [DEPOSIT_VALUE_BRAND_LIST]: {
    header: titled(messages.app.helpCenter.recyclableProducts.header.title),
    screen: lazyComponent(() => import('#/features/brands/screens/RecyclableProducts'), 'RecyclableProducts'),
  },

  // Recycling bag and households
  [RECYCLING_BAG]: {
    header: hidden,
    screen: lazyComponent(() => import('#/features/recyclingBag/screens/RecyclingBag'), 'RecyclingBag'),
  },
  [RECYCLING_BAG_EDIT]: {
    screen: lazyComponent(() => import('#/features/recyclingBag/screens/EditRecyclingBag'), 'EditRecyclingBag'),
    header: closable(messages.app.household.editPackage.title),
  },
  [HOUSEHOLD_SETTINGS]: {
    screen: lazyComponent(() => import('#/features/household/screens/HouseholdSettings'), 'HouseholdSettings'),
    header: titled(messages.app.shoppingList.title.settings),
  },
  [HOUSEHOLD_QR_SHARE]: {
    screen: lazyComponent(() => import('#/features/household/screens/HouseholdQRShare'), 'HouseholdQRShare'),
    statusBar: GREEN,
  },
  [SHARED_RECYCLING_BAGS]: {
    screen: lazyComponent(() => import('#/features/household/screens/SharedRecyclingBags'), 'SharedRecyclingBags'),
    header: withBackButton,
  },
  [CREATE_RECYCLING_BAG]: {
    screen: lazyComponent(() => import('#/features/household/screens/CreateRecyclingBag'), 'CreateRecyclingBag'),
    header: withBackButton,
  },
  [FETCHING_NEW_BAG]: {
    screen: lazyComponent(() => import('#/features/household/screens/FetchingNewBag'), 'FetchingNewBag'),
    header: hidden,
    transition: 'fade_from_bottom',
  },
  [HOUSEHOLD_MOVE_CONFIRM]: {
    screen: lazyComponent(() => import('#/features/household/screens/HouseholdMoveConfirm'), 'HouseholdMoveConfirm'),
    header: hidden,
    transition: 'fade_from_bottom',
  },

  [CONFIRM_SCAN]: {
    screen: lazyComponent(() => import('#/features/scanner/screens/ConfirmScan'), 'ConfirmScan'),
  },
  [REPORT_PACKAGE]: {
    header: titled(messages.app.scanner.addPackage.report.title),
    screen: lazyComponent(() => import('#/features/packageData/screens/ReportPackage'), 'ReportPackage'),
  },
  [SCANNER_HOW_IT_WORKS]: howItWorks,

  // Creating a station, step by step
  [SCANNER_CREATE_STATION_INFO]: {
    screen: lazyComponent(() => import('#/features/stationCreation/screens/older/InfoScreen'), 'InfoScreen'),
    header: titled(messages.app.stations.createStation.inforScreens.header),
  },
  [SCANNER_CREATE_STATION_SELECT_ACCESS]: {
    screen: lazyComponent(
      () => import('#/features/stationCreation/screens/older/accessSteps'),
      'VyRegistrationStationType',
    ),
    header: newStation,
  },
  [SCANNER_CREATE_STATION_KIND_OF_STATION]: {
    screen: lazyComponent(
      () => import('#/features/stationCreation/screens/older/accessSteps'),
      'VyRegisterStationKindOfStation',
    ),
    header: newStation,
  },
  [SCANNER_CREATE_STATION_KIND_OF_STATION_NEW]: {
    screen: lazyComponent(
      () => import('#/features/stationCreation/screens/VyRegisterStationKindOfStationNew'),
      'VyRegisterStationKindOfStationNew',
    ),
    header: hidden,
  },
  [SCANNER_CREATE_STATION_SELECT_BUILDING]: {
    screen: lazyComponent(() => import('#/features/stationCreation/screens/older/homeSteps'), 'BuildingType'),
    header: hidden,
  },
  [SCANNER_CREATE_STATION_SELECT_MATERIALS]: {
    screen: lazyComponent(
      () => import('#/features/stationCreation/screens/RegisterStationMaterials'),
      'RegisterStationMaterials',
    ),
    header: hidden,
  },
  [SCANNER_CREATE_STATION_SELECT_BIN_LOCATION]: {
    screen: lazyComponent(() => import('#/features/stationCreation/screens/older/homeSteps'), 'BinLocation'),
    header: newStation,
  },
  [SCANNER_CREATE_STATION_SELECT_REYCLING_BIN]: {
    screen: lazyComponent(() => import('#/features/stationCreation/screens/older/homeSteps'), 'BinType'),
    header: newStation,
  },
  [SCANNER_CREATE_STATION_SELECT_BIN_DISTANCE]: {
    screen: lazyComponent(() => import('#/features/stationCreation/screens/older/homeSteps'), 'BinDistance'),
    header: newStation,
  },
  [SCANNER_CREATE_STATION_TAKE_PHOTO]: {
    screen: lazyComponent(() => import('#/features/stationCreation/screens/VyTakeStationPhoto'), 'VyTakeStationPhoto'),
    header: hidden,
  },
  [SCANNER_CREATE_STATION_CONFIRM_LOCATION]: {
    screen: lazyComponent(() => import('#/features/stationCreation/screens/ConfirmLocation'), 'ConfirmLocation'),
    header: hidden,
  },
  [SCANNER_STATION_FORM]: { screen: stationForm, header: hidden },
  [ONBOARDING_CREATE_STATIONS_NEARBY]: {
    screen: lazyComponent(
      () => import('#/features/stationCreation/screens/NearbyPublicStations'),
      'NearbyPublicStations',
    ),
    header: hidden,
  },

  // Packages that the service doesn't know
  [SCANNER_NEW_PACKAGE_PHOTO]: {
    screen: lazyComponent(() => import('#/features/packageData/screens/NewPackagePhoto'), 'NewPackagePhoto'),
    header: hidden,
    statusBar: AUTH_BLACK,
  },
  [SCANNER_NEW_PACKAGE_PHOTO_BACK]: {
    header: titled(messages.app.scanner.addPackage.form.title),
    screen: lazyComponent(() => import('#/features/packageData/screens/NewPackagePhotoBack'), 'NewPackagePhotoBack'),
  },
  [SCANNER_NEW_PACKAGE_FORM]: {
    header: titled(messages.app.scanner.addPackage.form.title),
    screen: lazyComponent(() => import('#/features/packageData/screens/NewPackageForm'), 'NewPackageForm'),
  },
  [SCANNER_NEW_PACKAGE_LAST_CHECK]: {
    screen: lazyComponent(() => import('#/features/packageData/screens/NewPackageLastCheck'), 'NewPackageLastCheck'),
    header: hidden,
    statusBar: GREEN_DARK,
  },

  // Stations
  [STATIONS]: {
    screen: lazyComponent(() => import('#/features/stations/screens/VyStations'), 'VyStations'),
    header: titled(messages.app.stations.header.title),
  },
  [STATION_REPORT]: {
    screen: lazyComponent(() => import('#/features/stations/screens/ReportStation'), 'ReportStation'),
    header: titled(messages.app.stations.stationDetails.reportAProblem),
  },
  [STATION_REPORT_TAKE_PHOTO]: {
    screen: lazyComponent(() => import('#/features/stations/screens/ReportStationPhoto'), 'ReportStationPhoto'),
    header: takePhoto,
  },
  [STATION_UPDATE_PHOTO]: {
    screen: lazyComponent(
      () => import('#/features/stationCreation/screens/VyUpdateStationPhoto'),
      'VyUpdateStationPhoto',
    ),
    header: takePhoto,
  },
  [STATIONS_STATION_FORM]: { screen: stationForm, header: hidden },

  [DEMO_SCAN]: {
    ...demo,
    screen: lazyComponent(() => import('#/features/demo/screens/DemoScan'), 'DemoScan'),
  },
  [DEMO_MAP]: { ...demo, screen: lazyComponent(() => import('#/features/demo/screens/Map'), 'Map') },
  [DEMO_RECEIPT]: {
    ...demo,
    screen: lazyComponent(() => import('#/features/demo/screens/Receipt'), 'Receipt'),
  },

  [REPORT_SUCCESS]: {
    screen: lazyComponent(() => import('#/features/stations/screens/SuccessScreenReport'), 'SuccessScreenReport'),
    header: hidden,
  },
  [STATION_SUBMITTED]: {
    screen: lazyComponent(() => import('#/features/stationCreation/screens/StationFormSuccess'), 'StationFormSuccess'),
    header: hidden,
  },
  [SCANNER_NEW_PACKAGE_RECEIPT]: {
    screen: lazyComponent(() => import('#/features/packageData/screens/NewPackageReceipt'), 'NewPackageReceipt'),
    header: hidden,
  },
} satisfies StackRoutes;

export const ScannerStack = createStack(scannerRoutes, defaultNavigationOptions());
