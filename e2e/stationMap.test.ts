import type { Locator, Page } from '@playwright/test';
import { addToBag } from '#sandbox/recycling';
import { demoUser, friendUser } from '#sandbox/seed/users';
import { answer, button, heading, press, sheet, tab } from './support/controls';
import { expectAccessible } from './support/expectAccessible';
import { signIn } from './support/signIn';
import { simulate } from './support/simulate';
import { expect, test } from './support/test';

/** 40 metres from a station on Drottninggatan. */
const TOWN = { latitude: 59.334591, longitude: 18.06324 };
const KUNGSGATAN = { latitude: 59.332736, longitude: 18.066571 };
const HOME = { latitude: 59.33329, longitude: 18.06873 };
const OUTSKIRTS = { latitude: 59.352, longitude: 18.06324 };
const OSLO = { latitude: 59.911491, longitude: 10.757933 };

test.use({ locale: 'en-SE', geolocation: TOWN, permissions: ['geolocation', 'camera'] });
test.beforeEach(async ({ page, sandbox }) => {
  sandbox.steer.fillBag(demoUser);
  await signIn(page);
});

const openMap = (page: Page) => page.goto('/app/#gettobrin://stations');
const nearest = (page: Page) => page.getByTestId('stations_stationCard_View_wrapper').first();

async function turnToNextCard(page: Page) {
  await nearest(page).hover();
  await page.mouse.down();
  await page.mouse.move(60, 700, { steps: 10 });
  await page.mouse.up();
}

const layerOf = (drawing: Locator) =>
  drawing.evaluate((element) => Number(getComputedStyle(element.closest('.leaflet-marker-icon')!).zIndex));

test('the cards go by where the user is now, on a walk and in the next town', async ({ page, context }) => {
  await button(page, 'Drop off').click();
  await expect(sheet(page, 'Ready to Drop off your waste?')).toContainText('Drottninggatan recycling');
  await button(page, 'Explore the map').click();
  await expect(nearest(page)).toContainText('40 m away');

  // The card that the user has turned to stays, although its station becomes the first.
  await turnToNextCard(page);
  await expect(nearest(page)).not.toBeInViewport({ ratio: 0.5 });
  await context.setGeolocation(KUNGSGATAN);
  await expect(nearest(page)).toContainText(/Kungsgatan recycling\d m away/);
  await expect(nearest(page)).toBeInViewport({ ratio: 1 });
  await expect(nearest(page).getByRole('button', { name: 'Drop off here' })).toBeEnabled();
  const [user, station] = [page.getByTestId('user-dot'), button(page, 'Kungsgatan recycling').locator('svg').first()];
  expect(await layerOf(user)).toBeGreaterThan(await layerOf(station));

  await context.setGeolocation(OSLO);
  await expect(nearest(page)).toBeHidden();
  await button(page, 'My location').click();
  await expect(nearest(page)).toContainText('Storgata recycling40 m away');
});

test('stations that could not be fetched are not said to be missing', async ({ page, sandbox }) => {
  sandbox.steer.disturb({ on: 'POST /station/radius', status: 400 });
  await openMap(page);
  await page.waitForResponse('**/station/radius');
  await page.waitForResponse('**/station/radius'); // once the map has come to rest
  await expect(page.getByText('This couldn’t be loaded')).toBeVisible();
  sandbox.steer.endDisturbances();
  await press(page, 'Try again');
  await expect(nearest(page)).toContainText('40 m away');
});

test('a deleted station leaves the map, also when no list of stations can be loaded', async ({
  page,
  context,
  sandbox,
}) => {
  const bins = button(page, 'Bins at home');
  sandbox.steer.disturb({ on: 'GET /station/my/all', status: 400 });
  await context.setGeolocation(HOME);
  await page.reload();
  await openMap(page);
  await bins.click();
  sandbox.steer.disturb({ on: 'POST /station/radius', status: 400 });
  await press(page, 'Delete recycling location');
  await answer(page, 'Yes');
  await expect(button(page, 'Kungsgatan recycling')).toBeVisible();
  await expect(bins).toBeHidden();
});

test('what others have put into a shared bag since the start can be dropped off', async ({ page, sandbox }) => {
  const [household] = sandbox.state.households;
  household!.members.push(demoUser.id);
  sandbox.state.scans = [];
  await page.reload();
  await expect(button(page, 'Your bag, 0')).toBeVisible();
  addToBag(sandbox, friendUser, [{ code: sandbox.state.packages[0]!.code, groupId: household!.id }]);
  await openMap(page);
  await nearest(page).getByRole('button', { name: 'Drop off here' }).click();
  await expect(sheet(page)).toContainText('Neighbours1 packages');
});

test('who walks on before the answer drops nothing off from afar', async ({ page, context, sandbox }) => {
  const { length } = sandbox.state.scans;
  await openMap(page);
  await nearest(page).getByRole('button', { name: 'Drop off here' }).click();
  await expect(button(page, 'Continue')).toBeVisible();
  await context.setGeolocation(OUTSKIRTS);
  await expect(page.getByTestId('user-dot')).not.toBeInViewport();
  await button(page, 'Continue').click();
  await expect(sheet(page, 'No drop-off location found.')).toBeVisible();
  expect(sandbox.state.scans).toHaveLength(length);
});

test('who leaves the map during a drop-off is told of it where they are', async ({ page, sandbox }) => {
  await openMap(page);
  await nearest(page).getByRole('button', { name: 'Drop off here' }).click();
  const release = sandbox.hold({ on: 'POST /scans/recycle', times: 1 });
  await button(page, 'Continue').click();
  await page.goBack(); // closes the question
  await page.getByTestId('Home_tap').click();
  release();
  const notice = page.getByRole('alert').getByRole('link', { name: 'Dropped off' });
  await expect(notice).toBeVisible();
  await expect(tab(page, 'Home')).toHaveAttribute('aria-selected', 'true');
  await notice.click();
  await expect(heading(page, 'History')).toBeVisible();
});

test('a station whose photo was rejected is closed to others, and its owner takes a new photo', async ({
  page,
  sandbox,
}) => {
  const station = sandbox.state.stations.find(({ _id }) => _id === 'stockholm-1')!;
  sandbox.steer.reviewStation({ id: station._id, isApproved: false });
  station.meta.owner = String(friendUser.id);
  await openMap(page);
  await nearest(page).getByRole('button', { name: 'Drop off here' }).click();
  await expect(sheet(page, 'Drottninggatan recycling')).toContainText('This location’s photo was rejected,');
  await expectAccessible(page);
  await button(page, 'Back').click();

  station.meta.owner = String(demoUser.id);
  await button(page, 'Search again').click();
  await nearest(page).getByRole('button', { name: 'Drop off here' }).click();
  await press(page, 'Update photo', 'Update Station');
  await expect(page.getByText('Image rejected. Please take a new photo.')).toBeVisible();
  await expect(page.getByText('This will be a public recycling location')).toBeVisible();
  await expect(page.getByRole('textbox', { name: 'Name' })).toHaveCount(0);

  await press(page, 'Update station', 'Yes');
  await expect(page.getByText('you need to provide a new photo')).toBeVisible();
  await expectAccessible(page);
  expect(station.data.status).toBe('PENDING_CUSTOMER');
});

test('the list of own stations, open when a drop-off began, gives way to the cards when it is called off', async ({
  page,
}) => {
  await openMap(page);
  await press(page, 'Your locations (1)');
  await expect(nearest(page)).toBeHidden();
  await press(page, 'Drottninggatan recycling', 'Drop off scanned waste here', 'Explore the map');
  await expect(nearest(page)).toBeVisible();
});

test('a station without a name goes by its address', async ({ page, sandbox }) => {
  sandbox.state.stations.find(({ _id }) => _id === 'stockholm-1')!.data.name = '';
  await button(page, 'Drop off').click();
  await expect(sheet(page, 'Ready to Drop off your waste?')).toContainText('Drottninggatan 8, Stockholm');
  await expect(page.getByText('Connected to Drottninggatan 8')).toBeVisible();
});

test('who refuses their location is told once why it is needed, and believed when they have allowed it', async ({
  page,
}) => {
  const setLocation = (...status: string[]) =>
    simulate(page, 'permissions', 'simulatePermission', 'location', ...status);
  const question = page.getByRole('alertdialog', { name: 'Geolocation access' });
  const explanation = sheet(page, 'Can’t find you.');
  await setLocation('denied', 'blocked');
  await simulate(page, 'appState', 'simulateAppState', 'background');
  await simulate(page, 'appState', 'simulateAppState', 'active');
  await button(page, 'Drop off').click();
  await expect(explanation).toBeVisible();
  await expect(question).toBeHidden();

  await press(explanation, 'Explore the map');
  await page.getByTestId('stations_allowLocation_btn').click();
  await expect(question).toBeVisible();
  await setLocation('granted');
  await answer(page, 'Cancel');
  await expect(sheet(page, 'Ready to Drop off your waste?')).toBeVisible();
});

test('where the phone can’t tell its place, the map says so, and stations have directions', async ({
  page,
  context,
  sandbox,
}) => {
  sandbox.steer.reviewStation({ id: 'home-of-the-demo-user', isApproved: false });
  await context.setGeolocation(null);
  await openMap(page);
  await expect(page.getByText('Can’t find you.')).toBeVisible();
  await context.setGeolocation(OSLO);
  await expect(nearest(page), 'the map goes there once it is known').toContainText('Storgata recycling40 m away');

  await context.setGeolocation(null);
  await expect(page.getByText('Can’t find you.')).toBeVisible();
  await press(page, 'Your locations (1)');
  const ownStations = page.getByTestId('my-stations');
  await press(ownStations, /^Bins at home/);
  await expect(button(page, 'Get directions')).toBeVisible();
  await press(page, 'Update Station');
  await expect(page.getByText('Image rejected. Please take a new photo.')).toBeVisible();
  await page.goBack();

  await context.setGeolocation(TOWN);
  await press(ownStations, 'Your locations (1)');
  await press(page, 'My location');
  await expect(nearest(page)).toContainText('40 m away');
});

test('a map that is left in the middle of a zoom ends without a fault', async ({ page }) => {
  const faults: Error[] = [];
  page.on('pageerror', (fault) => faults.push(fault));
  await openMap(page);
  await expect(nearest(page)).toBeVisible();
  const scanner = await tab(page, 'Scan & Sort').elementHandle();
  await page.locator('.leaflet-map-pane').evaluate((map, scanner) => {
    const leave = () => (scanner as HTMLElement).click();
    new MutationObserver(leave).observe(map, { attributeFilter: ['class'] });
  }, scanner);
  await page.mouse.move(195, 250);
  await page.mouse.wheel(0, 400);
  await expect(page.locator('.leaflet-container')).toHaveCount(0);
  await page.waitForTimeout(500); // a zoom takes half as long
  expect(faults).toEqual([]);
});
