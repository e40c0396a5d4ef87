import {
  SCANNER_CREATE_STATION_SELECT_BIN_DISTANCE as DISTANCE,
  SCANNER_CREATE_STATION_SELECT_BIN_LOCATION as LOCATION,
  SCANNER_CREATE_STATION_SELECT_REYCLING_BIN as BIN,
  SCANNER_CREATE_STATION_TAKE_PHOTO as PHOTO,
} from '#/core/routes';
import { getNextRoute } from './NavigationController';

test.each([
  [BIN, { buildingType: 'villa', binType: 'multi-compartment_vessel' }, DISTANCE],
  [BIN, { buildingType: 'villa', binType: 'optibags' }, PHOTO],
  [BIN, { binType: 'multi-compartment_vessel' }, PHOTO],
  [LOCATION, { buildingType: 'apartment_building', binLocation: 'outside_the_house' }, DISTANCE],
  [LOCATION, { buildingType: 'villa', binLocation: 'outside_the_house' }, PHOTO],
  [PHOTO, {}, undefined],
])('%s answered with %j leads to %s', (route, answers, next) => {
  expect(getNextRoute(route, answers)).toBe(next);
});
