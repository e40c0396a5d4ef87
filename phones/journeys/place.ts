import assert from 'node:assert/strict';
import { SCANNER_CREATE_STATION_TAKE_PHOTO } from '#/core/routes';
import en from '#/i18n/catalogs/en';
import { newStation } from '#sandbox/seed/stations';
import { formsStackingContext } from '../layout/flattening';
import { isShown } from '../layout/screen';
import { withParents } from '../layout/touch';
import { OAT_DRINK, screenOf, type Journeys, type SimulatedPhone } from '../simulatedPhone';
import type { RunningApp } from '../startApp';
import { insideOf } from '../tour';

const TOMATOES = { code: '9520001300233', name: 'Crushed tomatoes, 400 g' };
const TEN_MINUTES = 600_000;
const ROUGHLY_KNOWN = en['app.permissions.blocked.geolocation.precise'];

async function dropOff({ scan, find, press }: RunningApp) {
  await scan(OAT_DRINK.code);
  await find(OAT_DRINK.name);
  await press('scanner_button_doneScanning');
}

const placeOf = ({ sandbox }: SimulatedPhone, id: string) => {
  const [longitude, latitude] = sandbox.state.stations.find(({ _id }) => _id === id)!.data.location.coordinates;
  return { latitude, longitude };
};

const markersOf = ({ views }: RunningApp) =>
  views
    .screen()
    .boxes()
    .filter(({ view }) => /^RNMaps\w*Marker$/.test(view.viewName));

const stationsOn = (app: RunningApp) => markersOf(app).map(({ view }) => view.props.accessibilityLabel);

export const place: Journeys = ({ platform, test }) => {
  for (const hasAppleMap of platform === 'ios' ? [false, true] : [false]) {
    test(`${hasAppleMap ? 'Apple’s' : 'Google’s'} map shows each station, also when the next card comes`, async (simulated) => {
      const { latitude, longitude } = placeOf(simulated, 'stockholm-4');
      const position: [number, number] = [latitude + 0.0001, longitude];
      simulated.sandbox.state.stations.push(
        newStation({ id: 'new', name: 'Next door', address: 'Next door', position }),
      );
      const app = await simulated.startSignedIn({ hasAppleMap });
      await dropOff(app);
      await app.press('Explore the map');
      await app.find('2');
      const cards = app.views.all().find(({ props }) => props.snapToInterval)!;
      app.views.scroll(cards, { x: Number(cards.props.snapToInterval), y: 0 });
      await app.pass(2000);
      assert.ok(markersOf(app).length > 5);
      assert.ok(markersOf(app).every(isShown));

      await app.press('2');
      await app.pass(2000);
      const names = stationsOn(app);
      assert.ok(names.includes('Next door') && names.includes('Hamngatan recycling'), names.join());
    });
  }

  test('a sheet leaves the map in its place', async ({ startSignedIn }) => {
    const app = await startSignedIn();
    await dropOff(app);
    await app.press('Explore the map');
    await app.pass(1000); // the sheet with this button goes
    const screen = app.views.screen();
    const map = screen.boxes().find(({ view }) => /^RNMaps\w*MapView$/.test(view.viewName))!;
    /** When one of them comes or goes, a phone takes the map off the window and puts it back. */
    const nativeViewsAround = () =>
      withParents(screen.boxOf(map.view.tag)!)
        .filter(({ view }) => formsStackingContext(view, platform))
        .map(({ view }) => view.tag);
    const before = nativeViewsAround();
    await app.press('Help');
    await app.find(en['app.station.help.bottomSheet.title']);
    assert.deepEqual(nativeViewsAround(), before);
  });

  test('the map takes no presses while a station is looked for', async ({ startSignedIn }) => {
    const app = await startSignedIn();
    await dropOff(app);
    await app.find(en['app.stationSearch.badge.searching']);
    await assert.rejects(app.press('Help'), /"Help" lies under/);
    app.unusable.clear();
  });

  test('who stands at bins that take nothing of the bag reads that, and not that there are none', async (simulated) => {
    for (const { data } of simulated.sandbox.state.stations) data.type_id = ['glass'];
    const app = await simulated.startSignedIn({ position: placeOf(simulated, 'stockholm-1') });
    await dropOff(app);
    await app.find('Drottninggatan recycling');
    await app.find('Back');
    assert.equal(app.query(en['app.stationSearch.NOT_FOUND.title']), undefined);
  });

  test('who is found by a cell tower first drops packages off all the same', async (simulated) => {
    const app = await simulated.startSignedIn({ position: placeOf(simulated, 'stockholm-1'), delayAfterTower: 2000 });
    await dropOff(app);
    await app.press('Continue');
    await app.find('Your Rewards');
  });

  if (platform === 'ios') {
    for (const [who, last] of Object.entries({
      'has come from another': 'stockholm-9',
      'has stayed there': 'stockholm-1',
    })) {
      test(`packages are dropped off at the station where the user is who ${who}`, async (simulated) => {
        const position = placeOf(simulated, 'stockholm-1');
        const lastPosition = { ...placeOf(simulated, last), age: TEN_MINUTES };
        const app = await simulated.startSignedIn({ position, lastPosition });
        await dropOff(app);
        await app.press('Continue');
        await app.find('Your Rewards');
        assert.equal(simulated.sandbox.state.history.at(-1)?.station_id, 'stockholm-1');
      });
    }

    test('who tells only roughly where they are reads what is missing, whatever they press', async (simulated) => {
      const position = placeOf(simulated, 'stockholm-1');
      const app = await simulated.startSignedIn({ position, isRough: true });
      await dropOff(app);
      await app.find(`${en['app.stationScreen.locationPermission.cantFindU.title']} ${ROUGHLY_KNOWN}`);
      await app.press(en['app.stationCard.recycleHere']);
      await app.pass(10_000);
      assert.equal(app.query('Continue'), undefined);
      insideOf(app).navigation.navigate(SCANNER_CREATE_STATION_TAKE_PHOTO, { coords: position });
      await app.press(en['app.cashback.takePhoto']);
      await app.find(ROUGHLY_KNOWN);
    });
  } else {
    test('a cluster falls apart on a wide and low map, too', async ({ startSignedIn }) => {
      const app = await startSignedIn({ screen: screenOf(platform, 1000, 750) });
      await dropOff(app);
      await app.press('Explore the map', '2');
      await app.pass(2000);
      const names = stationsOn(app);
      assert.ok(names.includes('Kungsgatan recycling') && !names.includes('2'), names.join());
    });

    test('a tap on the user opens the station where they stand, and one beside them nothing', async (simulated) => {
      const station = placeOf(simulated, 'stockholm-1');
      const position = { ...station, latitude: station.latitude + 0.0002 };
      const app = await simulated.startSignedIn({ position });
      await dropOff(app);
      await app.press('Explore the map');
      await app.find('user-dot');
      const halo = markersOf(app).find(({ view }) => Number(view.props.zIndex) < 0)!;
      app.views.tell(halo.view, 'topPress', { coordinate: position });
      await app.pass(1000);
      assert.ok(!app.query('button-start-recycling'));
      await app.press('user-dot');
      await app.find('button-start-recycling');
    });

    test('who doesn’t allow the location is asked once, and not again until they want it', async ({
      startSignedIn,
    }) => {
      const refused = /LOCATION/;
      const app = await startSignedIn({ asksFor: refused, refused });
      await dropOff(app);
      await app.find(en['app.stationScreen.recycleBtnTxt.useLocation']);
      await app.pass(5000);
      const explanation = en['app.stationScreen.locationPermission.cantFindU.recycle.desc'];
      assert.equal(app.query(explanation), undefined);
      await app.press(en['app.stationScreen.recycleBtnTxt.useLocation']);
      await app.find(explanation);
    });

    test('who allows only the approximate location reads that the precise one is missing', async ({
      startSignedIn,
    }) => {
      const app = await startSignedIn({ refused: /FINE_LOCATION/ });
      await dropOff(app);
      const useLocation = en['app.stationScreen.recycleBtnTxt.useLocation'];
      await app.press(useLocation, useLocation); // the second one lies on the explanation
      await app.pass(1000);
      assert.equal(app.dialogs.inFront()?.message, ROUGHLY_KNOWN);
    });

    test('where Google’s map can not be drawn, no search seems to go on', async ({ startSignedIn }) => {
      const app = await startSignedIn({ hasGoogle: false });
      await dropOff(app);
      await app.press('Explore the map');
      await app.find('stations_button_recycleHere');
      assert.equal(app.query(en['app.stationSearch.badge.searching']), undefined);
    });

    test('who keeps location switched off is asked when it is needed, and may take their time', async ({
      startSignedIn,
    }) => {
      const questions: ((isAllowed: boolean) => void)[] = [];
      const askToSwitchOnLocation = () => new Promise<boolean>((answer) => questions.push(answer));
      const app = await startSignedIn({ askToSwitchOnLocation });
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
