import type { Locator, Page } from '@playwright/test';
import type { RunningSandbox } from '#sandbox/server';
import { button, lastButton, press } from './support/controls';
import { expectAccessible } from './support/expectAccessible';
import { openByCampaign } from './support/openByCampaign';
import { DESKTOP, sandboxPage } from './support/sandboxPage';
import { signIn } from './support/signIn';
import { expect as expectSoon, test } from './support/test';

const expect = expectSoon.configure({ timeout: 20_000 });
const OAT_DRINK = 'Oat drink, 1 l';
/** 40 metres from a public station. */
const STOCKHOLM = { latitude: 59.334591, longitude: 18.06324 };

test.use({ locale: 'en-US', actionTimeout: 20_000 });
test.beforeEach(() => test.slow());

async function drag(page: Page, area: Locator, right: number, down: number) {
  await area.hover();
  const { x, y, width, height } = (await area.boundingBox())!;
  await page.mouse.down();
  await page.mouse.move(x + width / 2 + right, y + height / 2 + down, { steps: 12 });
  // A hand that has stopped gives the map no swing.
  await page.waitForTimeout(150);
  await page.mouse.up();
}

const newest = (sandbox: RunningSandbox) => sandbox.state.stations.at(-1)!.data;

test.describe('on the page, without camera or position', () => {
  test.use({ viewport: DESKTOP });

  test('a home bin is registered at the second try, and takes the bag at once', async ({ page, sandbox }) => {
    const { app, button, sheet, show, section, openSignedIn } = sandboxPage(page);
    const classifier = (mode: string) => section('Add a station').getByText(mode, { exact: true }).click();
    await openSignedIn();
    await show(OAT_DRINK);
    await expect(sheet(OAT_DRINK)).toBeVisible();
    await expect(sheet(OAT_DRINK)).toBeHidden();
    await button('Drop off').click();
    await button('Explore the map').click();

    await button('Your locations (1)').click();
    await button('Add a drop-off location').click();
    await app.getByRole('radio', { name: /Bins at home/ }).click();
    await button('Continue').click();
    await button('Confirm location').click();
    await app.getByRole('checkbox', { name: 'Paper and carton' }).click();
    await button('Continue').click();

    await classifier('Refuses');
    await expect.poll(() => sandbox.state.stationClassifier.mode).toBe('Refuses');
    await show('Bins at home');
    await button('Take a photo').click();
    await button('Try again').click();
    await classifier('Approves');
    await expect.poll(() => sandbox.state.stationClassifier.mode).toBe('Approves');
    await show('Bins at home');
    await button('Take a photo').click();

    await app.getByRole('textbox', { name: 'Name' }).fill('Backyard');
    await button('Complete registration').click();
    await button('Yes').click();
    await expect(app.getByText('Your drop-off location has been approved.')).toBeVisible();
    expect(newest(sandbox)).toMatchObject({ name: 'Backyard', public: false, status: 'APPROVED', type_id: ['paper'] });

    await button('Drop off your waste').click();
    await expect(sheet('Ready to Drop off your waste?')).toContainText('Backyard');
    await button('Continue').click();
    await expect(app.getByText('Your Rewards')).toBeVisible();
  });
});

test.describe('on a phone', () => {
  test.use({ locale: 'en-SE', geolocation: STOCKHOLM, permissions: ['geolocation', 'camera'] });

  function phone(page: Page) {
    async function show(address: string) {
      const buffer = await (await page.request.get(address)).body();
      await page.locator('input[type=file]').setInputFiles({ name: 'picture.png', mimeType: 'image/png', buffer });
    }
    return {
      show,
      sheet: (name: string) => page.getByRole('dialog', { name }),
      map: page.getByTestId('create-station-map').filter({ visible: true }).last(),
      async photograph(kind: string) {
        await show(`/pictures/photo-${kind}.png`);
        await button(page, 'Take a photo').click();
      },
    };
  }

  test('a public station: the place has a limit, the classifier knows better and doubts', async ({ page, sandbox }) => {
    const { sheet, map, photograph } = phone(page);
    const seeded = sandbox.state.stations.length;
    await signIn(page);
    await page.goto('/app/#gettobrin://stations');
    await page.getByText('Your bag is empty').waitFor();
    await button(page, 'Your locations (1)').click();
    await expectAccessible(page);
    await button(page, 'Add a drop-off location').click();
    await page.getByRole('radio', { name: /Bins at home/ }).click();
    await expectAccessible(page);
    await button(page, 'Continue').click();

    await drag(page, map, 0, -150);
    await expect(button(page, 'Confirm location')).toBeDisabled();
    await expect(page.getByText('You can only move the marker up to 50 meters')).toBeVisible();
    await expectAccessible(page);
    await drag(page, map, 0, -145);
    // This drag ends over the disabled button.
    await drag(page, map, 0, 265);
    await button(page, 'Confirm location').click();
    await page.getByRole('checkbox', { name: 'Glass' }).click();
    await expectAccessible(page);
    await button(page, 'Continue').click();

    sandbox.steer.setClassifier({ mode: 'Doubts' });
    await photograph('recycling_station');
    await expect(sheet('Change type?')).toBeVisible();
    await expectAccessible(page);
    await button(page, 'Change to Recycling station').click();
    await expect(page.getByText('Recycling station', { exact: true }).filter({ visible: true })).toHaveCount(1);
    await button(page, 'Continue').click();
    await expect(page.getByText("We'll review these details.")).toBeVisible();
    await expectAccessible(page);

    sandbox.steer.disturb({ on: 'POST /station/v2/create', times: 1, status: 400, error: 'Upload unsuccessful' });
    await button(page, 'Complete registration').click();
    await button(page, 'Yes').click();
    await expect(sheet('Please try again')).toBeVisible();
    await button(page, 'Close').click();
    await button(page, 'Complete registration').click();
    await button(page, 'Yes').click();
    await expect(page.getByText('Drop-off location added')).toBeVisible();
    await expectAccessible(page);

    const { location, ...station } = newest(sandbox);
    expect(station).toMatchObject({
      public: true,
      status: 'PENDING',
      kind_of_recycling: 'recycling_station',
      type_id: ['glass'],
    });
    expect(location.coordinates[1]).toBeLessThan(STOCKHOLM.latitude - 0.00005);

    await page.goBack();
    await expect(page.getByTestId('my-stations').getByRole('button', { name: 'Your locations (2)' })).toBeVisible();
    expect(sandbox.state.stations).toHaveLength(seeded + 1);
  });

  test('a photo from elsewhere moves the station, and with it the map of its form', async ({ page, context }) => {
    const { map, photograph } = phone(page);
    await signIn(page);
    await page.goto('/app/#gettobrin://stations');
    await press(page, 'Your locations (1)', 'Add a drop-off location');
    await page.getByRole('radio', { name: /Bins at home/ }).click();
    await press(page, 'Continue', 'Confirm location');
    await page.getByRole('checkbox', { name: 'Glass' }).click();
    await button(page, 'Continue').click();
    await photograph('private_bin');
    await expect(button(page, 'Complete registration')).toBeVisible();

    await context.setGeolocation({ ...STOCKHOLM, latitude: STOCKHOLM.latitude + 0.002 });
    await lastButton(page, 'Previous').click();
    await press(page, 'Go back');
    await photograph('private_bin');
    await press(page, 'Select a new position for the recycling location', 'Confirm location');
    await expect(map.locator('img[src*="/tiles/16/"]').first()).toBeVisible();
  });

  test('a home bin whose answer gets lost exists once, and a notice tells who has left its form', async ({
    page,
    sandbox,
  }) => {
    const { photograph } = phone(page);
    const seeded = sandbox.state.stations.length;
    sandbox.steer.disturb({ on: 'GET /stationtypes', status: 400 });
    await signIn(page);
    await page.goto('/app/#gettobrin://stations');
    await press(page, 'Your locations (1)', 'Add a drop-off location');
    await page.getByRole('radio', { name: /Bins at home/ }).click();
    await press(page, 'Continue', 'Confirm location');
    await expect(button(page, 'Try again')).toBeVisible();
    await expect(button(page, 'Continue')).toBeDisabled();
    sandbox.state.disturbances = [];
    await button(page, 'Try again').click();
    await page.getByRole('checkbox', { name: 'Glass' }).click();
    await button(page, 'Continue').click();
    await photograph('private_bin');

    sandbox.steer.disturb({ on: 'POST /station/v2/create', times: 1, drop: true, afterwards: true });
    await press(page, 'Complete registration', 'Yes');
    await expect(page.getByText('it may have gone through')).toBeVisible();
    await button(page, 'Close').click();

    const release = sandbox.hold({ on: 'POST /station/v2/create', times: 1 });
    await press(page, 'Complete registration', 'Yes');
    await expect(button(page, 'Cancel')).toBeHidden();
    await page.goBack();
    await expect(button(page, 'Your locations (2)').first()).toBeVisible();
    release();
    await expect(page.getByText('Your drop-off location has been approved.')).toBeVisible();
    expect(sandbox.state.stations).toHaveLength(seeded + 1);
  });

  test('a blocked location is allowed in the settings, while the map lies under the wizard', async ({
    page,
    context,
  }) => {
    const errors: Error[] = [];
    page.on('pageerror', (error) => errors.push(error));
    await context.clearPermissions();
    // What is not granted with it is denied.
    await context.grantPermissions(['camera']);
    await signIn(page);
    await page.goto('/app/#gettobrin://stations');
    await button(page, 'Your locations (1)').click();
    await button(page, 'Add a drop-off location').click();
    await expect(async () => {
      const question = page.getByText('Geolocation access');
      if (await question.isHidden()) await button(page, 'Continue').click({ timeout: 2000 });
      await expect(question).toBeVisible({ timeout: 2000 });
    }).toPass();
    await button(page, 'Open Settings').click();

    await context.grantPermissions(['geolocation']);
    await button(page, 'Continue').click();
    await page.getByRole('radio', { name: /Bins at home/ }).click();
    await button(page, 'Continue').click();
    await expect(button(page, 'Confirm location')).toBeVisible();

    // The link has left an entry in the browser's history, over which a reload must not step out of the app.
    await page.reload();
    await expect.poll(() => page.evaluate(() => history.state)).toEqual({ backSteps: 0 });
    await expect(page.getByTestId('Home_tap')).toBeVisible();
    expect(errors).toEqual([]);
  });

  test('the older steps, which only a campaign opens, lead to a new station, to which a left edit adds nothing', async ({
    page,
    sandbox,
  }) => {
    const { photograph } = phone(page);
    sandbox.steer.reviewStation({ id: 'home-of-the-demo-user', isApproved: false });
    await signIn(page);
    await page.goto('/app/#gettobrin://stations');
    await press(page, 'Your locations (1)');
    await page.getByTestId('my-stations').getByRole('button', { name: 'Bins at home' }).click();
    await press(page, 'Update Station');
    await expect(page.getByRole('textbox', { name: 'Name' })).toHaveValue('Bins at home');

    await openByCampaign(page, sandbox, 'ScannerCreateStationSelectBuilding');
    await page.getByRole('radio', { name: 'House' }).click();
    await press(page, 'Continue');
    await page.getByRole('checkbox', { name: 'Glass' }).click();
    await button(page, 'Continue').last().click();
    await photograph('private_bin');
    await expect(page.getByRole('textbox', { name: 'Name' })).toHaveValue(/^Demo Recycler/);
    await press(page, 'Complete registration', 'Yes');
    await expect(page.getByText('Drop-off location added')).toBeVisible();
    expect(newest(sandbox)).toMatchObject({ public: false, type_of_house: 'villa', type_id: ['glass'] });
  });

  test('where the photo comes first, it suggests the materials, and a second one nothing', async ({
    page,
    sandbox,
  }) => {
    const { photograph } = phone(page);
    const suggestion = page.getByText('Our AI has suggested');
    for (const { accessAndCampaign } of Object.values(sandbox.state.markets)) {
      accessAndCampaign.push({ system_id: 'AI_BASED_BIN_CREATION', name: '', type: 'access' });
    }
    sandbox.steer.setClassifier({ mode: 'Doubts' });
    await signIn(page);
    await page.goto('/app/#gettobrin://stations');
    await press(page, 'Your locations (1)', 'Add a drop-off location');
    await page.getByRole('radio', { name: /Bins at home/ }).click();
    await press(page, 'Continue', 'Confirm location');
    await photograph('private_bin');
    await expect(suggestion).toBeVisible();
    await expect(page.getByRole('checkbox', { checked: true })).toHaveCount(2);
    await page.goBack();
    await photograph('private_bin');
    await expect(page.getByRole('checkbox', { checked: false })).toHaveCount(4);
    await expect(suggestion).toBeHidden();
  });

  test('a rejected station gets a new name, materials and photo, and is deleted', async ({ page, sandbox }) => {
    const { sheet, photograph } = phone(page);
    const home = () => sandbox.state.stations.find(({ _id }) => _id === 'home-of-the-demo-user')?.data;
    sandbox.steer.reviewStation({ id: 'home-of-the-demo-user', isApproved: false });
    await signIn(page);
    await page.goto('/app/#gettobrin://stations');
    await button(page, 'Your locations (1)').click();
    const tile = (name: string) => page.getByTestId('my-stations').getByRole('button', { name });
    await tile('Bins at home').click();
    await button(page, 'Update Station').click();

    await page.getByRole('textbox', { name: 'Name' }).fill('Our "bins"');
    await button(page, 'Edit').click();
    await page.getByRole('checkbox', { name: 'Glass' }).click();
    await button(page, 'Continue').click();
    await button(page, 'Take a photo').click();
    await expect(page.getByText('Image rejected.'), 'the materials led back to the same form').toHaveCount(1);
    await photograph('private_bin');

    sandbox.steer.disturb({ on: 'PATCH /station/picture/:id', times: 1, status: 400 });
    await button(page, 'Update station').click();
    await button(page, 'Yes').click();
    await sheet('Please try again').getByRole('button', { name: 'Close' }).click();
    expect(home()).toMatchObject({
      name: 'Our "bins"',
      type_id: ['plastic', 'paper', 'glass'],
      status: 'PENDING_CUSTOMER',
    });

    // Only the picture is missing.
    sandbox.steer.disturb({ on: 'PATCH /station/:id', status: 400 });
    await button(page, 'Update station').click();
    await button(page, 'Yes').click();
    await expect(page.getByText('Drop-off location added')).toBeVisible();
    expect(home()).toMatchObject({ status: 'PENDING', picture: { source: expect.any(String) } });

    await page.goBack();
    await tile('Our "bins"').click();
    await expect(sheet('Our "bins"')).toContainText('Glass');
    await button(page, /^Delete/).click();
    await button(page, 'Yes').click();
    await expect(page.getByText('Drop-off locations you add will be shown here.')).toBeVisible();
    expect(home()).toBeUndefined();
  });

  test('who leaves while a station is updated learns of its new photo, and can edit it again meanwhile', async ({
    page,
    sandbox,
  }) => {
    const { photograph } = phone(page);
    const id = 'home-of-the-demo-user';
    const home = () => sandbox.state.stations.find(({ _id }) => _id === id)!.data;
    const tile = page.getByTestId('my-stations').getByRole('button', { name: 'Bins at home' });
    sandbox.steer.reviewStation({ id, isApproved: false });
    await signIn(page);
    await page.goto('/app/#gettobrin://stations');
    await press(page, 'Your locations (1)');
    await tile.click();
    await press(page, 'Update Station', 'Take a photo');
    await photograph('private_bin');
    const release = sandbox.hold({ on: 'PATCH /station/:id', times: 1 });
    await press(page, 'Update station', 'Yes');
    await expect(button(page, 'Cancel')).toBeHidden();
    await page.goBack();
    await tile.click();
    await press(page, 'Update Station');
    await page.getByRole('textbox', { name: 'Name' }).fill('Backyard');
    release();
    await expect(page.getByRole('alert')).toContainText('Bins at homeWe’ll review your recycling location');
    expect(home().status).toBe('PENDING');
    await press(page, 'Update station', 'Yes');
    await expect.poll(() => home().name).toBe('Backyard');
  });

  test('the cards are swiped, a station is reported once with its photo, and takes the bag', async ({
    page,
    sandbox,
  }) => {
    const { sheet, map, show, photograph } = phone(page);
    const reports: { collectedData: Record<string, unknown> }[] = [];
    page.on('request', (request) => {
      if (request.method() === 'POST' && request.url().endsWith('/problems')) reports.push(request.postDataJSON());
    });
    await signIn(page);
    await show(`/sandbox/barcodes/${sandbox.state.packages.find(({ name }) => name === OAT_DRINK)!.code}`);
    await expect(sheet(OAT_DRINK)).toBeVisible();
    await page.goto('/app/#gettobrin://stations');

    const cards = page.getByTestId('stations_stationCard_View_wrapper');
    await expect(cards.first()).toContainText('40 m away');
    await expectAccessible(page);
    await drag(page, cards.first(), -120, 0);
    await expect(cards.nth(1)).toBeInViewport({ ratio: 1 });
    await expect(cards.nth(1).getByRole('button', { name: 'Move closer' })).toBeDisabled();
    await drag(page, cards.nth(1), 120, 0);
    await expect(cards.first()).toBeInViewport({ ratio: 1 });

    const openReport = async () => {
      await cards.first().getByRole('button', { name: 'Details' }).click();
      await page.getByTestId('button-report').click();
    };
    await openReport();
    await button(page, 'Take a photo').click();
    await photograph('recycling_station');
    const photo = page.getByTestId('attached-photo');
    await expect(photo).toBeVisible();
    await page.goBack();
    await openReport();
    await page.getByRole('checkbox', { name: 'The location is wrong' }).click();
    await drag(page, map, 40, 0);
    await page.getByRole('checkbox', { name: 'Other' }).click();
    await expect(page.getByText('Description needed')).toBeVisible();
    await page.getByRole('textbox').fill('It has moved.');
    await expect(photo).toBeVisible();
    await expectAccessible(page);

    sandbox.steer.disturb({ on: 'PATCH /problems/image/:id', times: 1, status: 400, error: 'No room for pictures.' });
    await button(page, 'Send report').click();
    await expect(page.getByText('No room for pictures.')).toBeVisible();
    await button(page, 'Send report').click();
    await expect(page.getByText('Report sent')).toBeVisible();
    await expectAccessible(page);
    expect(sandbox.state.pictures.size).toBe(1);
    expect(reports).toMatchObject([
      {
        description: 'It has moved.',
        collectedData: { stationId: 'stockholm-1', reasons: ['station_badPosition', 'station_other'] },
      },
    ]);
    expect(reports[0]!.collectedData.suggestedCoordinates).not.toMatchObject({
      longitude: expect.closeTo(STOCKHOLM.longitude, 3),
    });

    await button(page, 'Close').click();
    await cards.first().getByRole('button', { name: 'Drop off here' }).click();
    await button(page, 'Continue').click();
    await expect(page.getByText('Your Rewards')).toBeVisible();
  });
});
