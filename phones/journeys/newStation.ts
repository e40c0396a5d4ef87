import assert from 'node:assert/strict';
import { SCANNER_CREATE_STATION_CONFIRM_LOCATION } from '#/core/routes';
import en from '#/i18n/catalogs/en';
import type { Journeys } from '../simulatedPhone';
import { insideOf } from '../tour';

const { 'app.stations.confirmLocation.buttons.confirm': CONFIRM } = en;

export const newStation: Journeys = ({ platform, test }) => {
  for (const hasAppleMap of platform === 'ios' ? [false, true] : [false]) {
    test(`the place of a new station is confirmed on ${hasAppleMap ? 'Apple’s' : 'Google’s'} map`, async (simulated) => {
      const app = await simulated.startSignedIn({ hasAppleMap });
      const coords = simulated.phone.position;
      insideOf(app).navigation.navigate(SCANNER_CREATE_STATION_CONFIRM_LOCATION, { coords });
      await app.find(CONFIRM);
      const circle = app.views.all().find(({ viewName }) => /Map\w*Circle$/.test(viewName));
      assert.deepEqual(circle?.props.center, coords);
      await app.press(CONFIRM);
      await app.find('Last check');
    });
  }
};
