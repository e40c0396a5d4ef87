import { navigate } from '#/core/navigation/navigationService';
import { SCANNER_CREATE_STATION_SELECT_ACCESS } from '#/core/routes';
import { InfoScreenComponent } from '../../components/info/InfoScreenComponent';

/** Opens the older way to a new station, to which only the server's links lead. */
export const InfoScreen = () => (
  <InfoScreenComponent onContinuePress={() => navigate(SCANNER_CREATE_STATION_SELECT_ACCESS)} />
);
