import assert from 'node:assert/strict';
import en from '#/i18n/catalogs/en';
import { OAT_DRINK, type Journeys, type PlayedPhone } from '../playPhone';
import type { RunningApp } from '../startApp';

const TOMATOES = { code: '9520001300233', name: 'Crushed tomatoes, 400 g' };
const TEN_MINUTES = 600_000;

async function dropOff({ scan, find, press }: RunningApp) {
  await scan(OAT_DRINK.code);
  await find(OAT_DRINK.name);
  await press('scanner_button_doneScanning');
}

const placeOf = ({ sandbox }: PlayedPhone, id: string) => {
  const [longitude, latitude] = sandbox.state.stations.find(({ _id }) => _id === id)!.data.location.coordinates;
  return { latitude, longitude };
};

export const place: Journeys = ({ platform, test }) => {
  test('the map takes no presses while a station is looked for', async ({ startSignedIn }) => {
    const app = await startSignedIn();
    await dropOff(app);
    await app.find(en['app.stationSearch.badge.searching']);
    await assert.rejects(app.press('Help'), /"Help" lies under/);
  });

  if (platform === 'ios') {
    for (const [who, last] of Object.entries({
      'has come from another': 'stockholm-9',
      'has stayed there': 'stockholm-1',
    })) {
      test(`packages are dropped off at the station where the user is who ${who}`, async (played) => {
        const position = placeOf(played, 'stockholm-1');
        const lastPosition = { ...placeOf(played, last), age: TEN_MINUTES };
        const app = await played.startSignedIn({ position, lastPosition });
        await dropOff(app);
        await app.press('Continue');
        await app.find('Your Rewards');
        assert.equal(played.sandbox.state.history.at(-1)?.station_id, 'stockholm-1');
      });
    }

    test('who tells only roughly where they are reads what is missing', async ({ startSignedIn }) => {
      const app = await startSignedIn({ isRough: true });
      await dropOff(app);
      await app.find(
        `${en['app.stationScreen.locationPermission.cantFindU.title']} ${en['app.permissions.blocked.geolocation.precise']}`,
      );
    });
  } else {
    test('a tap on the user opens the station where they stand', async (played) => {
      const position = placeOf(played, 'stockholm-1');
      const app = await played.startSignedIn({ position });
      await dropOff(app);
      await app.press('Explore the map');
      await app.find('user-dot');
      const marker = app.views
        .all()
        .find(
          ({ viewName, children }) =>
            viewName === 'RNMapsMarker' && children.some(({ props }) => props.testID === 'user-dot'),
        )!;
      app.views.tell(marker, 'topPress', { coordinate: position });
      await app.find('button-start-recycling');
    });

    test('where Google’s map can not be drawn, no search seems to go on', async ({ startSignedIn }) => {
      const app = await startSignedIn({ hasGoogle: false });
      await dropOff(app);
      await app.press('Explore the map');
      await app.find('stations_button_recycleHere');
      assert.equal(app.look(en['app.stationSearch.badge.searching']), undefined);
    });

    test('who keeps location switched off is asked when it is needed, and may take their time', async ({
      startSignedIn,
    }) => {
      const questions: ((isAllowed: boolean) => void)[] = [];
      const allowsLocation = () => new Promise<boolean>((answer) => questions.push(answer));
      const app = await startSignedIn({ allowsLocation });
      await app.pass(10_000);
      assert.equal(questions.length, 0);
      await app.scan(OAT_DRINK.code);
      await app.pass(1000);
      questions[0]!(false);
      await app.find(OAT_DRINK.name);
      await app.pass(10_000); // its card closes
      await app.scan(TOMATOES.code);
      await app.find(TOMATOES.name);
      assert.equal(questions.length, 1);
      await app.press('scanner_button_doneScanning');
      await app.pass(10_000);
      assert.equal(questions.length, 2);
      questions[1]!(true);
      await app.press('Continue');
      await app.find('Your Rewards');
    });
  }
};
