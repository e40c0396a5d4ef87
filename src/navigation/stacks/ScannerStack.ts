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
import { defaultNavigationOptions } from '../headerStyles';
import { createStack } from './createStack';
import { hidden, titled, type StackRoute } from './StackRoute';

const { GREEN, GREEN_DARK, WHITE } = STATUS_BAR_CONFIGS;
const takePhoto = titled(messages.app.stations.createStation.header.takePhoto);

export const scannerRoutes: StackRoute[] = [
  {
    name: SCANNER_INIT,
    screen: lazyComponent(() => import('#/features/scanner/screens/Scanner'), 'Scanner'),
    header: hidden,
    transition: 'fade',
    statusBar: WHITE,
  },
  {
    name: SCANNER_INFO,
    screen: lazyComponent(() => import('#/features/scanner/screens/ScannerInfo'), 'ScannerInfo'),
    header: titled(messages.app.scanner.infoScreen.header),
    statusBar: WHITE,
  },
  {
    name: SCANNER_RECEIPT,
    header: hidden,
    statusBar: WHITE,
    screen: lazyComponent(() => import('#/features/receipt/screens/ScannerReceipt'), 'ScannerReceipt'),
  },
  { name: CHARITY_DETAILS_STATIONS, statusBar: GREEN_DARK },
  { name: DEPOSIT_VALUE_BRAND_LIST, statusBar: WHITE },

  // Recycling bag and households
  {
    name: RECYCLING_BAG,
    header: hidden,
    statusBar: WHITE,
    screen: lazyComponent(() => import('#/features/recyclingBag/screens/RecyclingBag'), 'RecyclingBag'),
  },
  { name: RECYCLING_BAG_EDIT, statusBar: WHITE },
  { name: HOUSEHOLD_SETTINGS, statusBar: WHITE },
  { name: HOUSEHOLD_QR_SHARE, statusBar: GREEN },
  { name: SHARED_RECYCLING_BAGS, statusBar: WHITE },
  { name: CREATE_RECYCLING_BAG, statusBar: WHITE },
  { name: FETCHING_NEW_BAG, header: hidden, transition: 'fade_from_bottom', statusBar: WHITE },
  { name: HOUSEHOLD_MOVE_CONFIRM, header: hidden, transition: 'fade_from_bottom', statusBar: WHITE },

  {
    name: CONFIRM_SCAN,
    screen: lazyComponent(() => import('#/features/scanner/screens/ConfirmScan'), 'ConfirmScan'),
    statusBar: WHITE,
  },
  { name: REPORT_PACKAGE, statusBar: WHITE },
  { name: SCANNER_HOW_IT_WORKS },

  // Creating a station, step by step
  { name: SCANNER_CREATE_STATION_INFO, header: hidden, statusBar: WHITE },
  { name: SCANNER_CREATE_STATION_SELECT_ACCESS },
  { name: SCANNER_CREATE_STATION_KIND_OF_STATION },
  { name: SCANNER_CREATE_STATION_KIND_OF_STATION_NEW },
  { name: SCANNER_CREATE_STATION_SELECT_BUILDING },
  { name: SCANNER_CREATE_STATION_SELECT_MATERIALS },
  { name: SCANNER_CREATE_STATION_SELECT_BIN_LOCATION },
  { name: SCANNER_CREATE_STATION_SELECT_REYCLING_BIN },
  { name: SCANNER_CREATE_STATION_SELECT_BIN_DISTANCE },
  { name: SCANNER_CREATE_STATION_TAKE_PHOTO, header: takePhoto },
  { name: SCANNER_CREATE_STATION_CONFIRM_LOCATION },
  { name: SCANNER_STATION_FORM },

  // Packages that the service doesn't know
  { name: SCANNER_NEW_PACKAGE_PHOTO, header: hidden },
  { name: SCANNER_NEW_PACKAGE_PHOTO_BACK },
  { name: SCANNER_NEW_PACKAGE_FORM, statusBar: WHITE },
  { name: SCANNER_NEW_PACKAGE_LAST_CHECK, header: hidden, statusBar: GREEN_DARK },

  // Stations
  {
    name: STATIONS,
    screen: lazyComponent(() => import('#/features/stations/screens/VyStations'), 'VyStations'),
    header: titled(messages.app.stations.header.title),
    statusBar: WHITE,
  },
  { name: STATION_REPORT, header: hidden },
  { name: STATION_REPORT_TAKE_PHOTO, header: takePhoto },
  { name: STATION_UPDATE_PHOTO },
  { name: STATIONS_STATION_FORM },

  { name: DEMO_SCAN, header: hidden },
  { name: DEMO_MAP, header: hidden },
  { name: DEMO_RECEIPT, header: hidden },

  { name: REPORT_SUCCESS, header: hidden },
  { name: STATION_SUBMITTED, header: hidden },
  { name: SCANNER_NEW_PACKAGE_RECEIPT, header: hidden, statusBar: WHITE },
];

export const ScannerStack = createStack(scannerRoutes, defaultNavigationOptions());
