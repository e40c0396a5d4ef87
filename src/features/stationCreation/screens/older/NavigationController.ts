import { navigate } from '#/core/navigation/navigationService';
import {
  SCANNER_CREATE_STATION_SELECT_BIN_DISTANCE,
  SCANNER_CREATE_STATION_SELECT_BIN_LOCATION,
  SCANNER_CREATE_STATION_SELECT_REYCLING_BIN,
  SCANNER_CREATE_STATION_TAKE_PHOTO,
} from '#/core/routes';
import type { WizardParams } from '../../wizardParams';

/** By the step just answered: whether the bins may stand away from the house. */
const ASKS_DISTANCE: Record<string, ((answers: WizardParams) => boolean) | undefined> = {
  [SCANNER_CREATE_STATION_SELECT_REYCLING_BIN]: ({ buildingType, binType }) =>
    buildingType === 'villa' && binType === 'multi-compartment_vessel',
  [SCANNER_CREATE_STATION_SELECT_BIN_LOCATION]: ({ buildingType, binLocation }) =>
    buildingType === 'apartment_building' && binLocation === 'outside_the_house',
};

export function getNextRoute(route: string, answers: WizardParams) {
  const asksDistance = ASKS_DISTANCE[route];
  return (
    asksDistance &&
    (asksDistance(answers) ? SCANNER_CREATE_STATION_SELECT_BIN_DISTANCE : SCANNER_CREATE_STATION_TAKE_PHOTO)
  );
}

/** Leads on from the steps whose next one depends on the answers. */
export const NavigationController = {
  continue(route: string, answers: WizardParams) {
    const next = getNextRoute(route, answers);
    if (next) navigate(next, answers);
  },
};
