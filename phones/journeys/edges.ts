import assert from 'node:assert/strict';
import { OAT_DRINK, type Journeys } from '../simulatedPhone';

export const edges: Journeys = ({ platform, test }) => {
  test('a push asks the service for nothing until it is tapped, and then opens', async ({ startSignedIn, start }) => {
    await startSignedIn();
    const { push, pass, requests, open, find } = start({ startsInBackground: true });
    const data = { uri: 'gettobrin://settings' };
    push(data);
    await pass(10_000);
    assert.deepEqual(requests, []);
    await open({ push: data });
    await find('settings-scroll');
  });

  if (platform === 'ios') {
    test('a push before the first unlocking signs nobody out', async ({ startSignedIn, start }) => {
      await startSignedIn();
      const { pass, open, find } = start({ startsInBackground: true, isLocked: true });
      await pass(10_000);
      await open();
      await find('Home_tap');
    });
  }

  test('who refuses every permission for good is told what it is for', async ({ startSignedIn, start }) => {
    const { scan, find: findFirst } = await startSignedIn();
    await scan(OAT_DRINK.code);
    await findFirst(OAT_DRINK.name);
    const { find, press } = start({ refusesPermissions: true });
    await find('Enable camera access');
    await press('scanner_button_doneScanning');
    // An iPhone can tell without asking, and so the settings are offered first.
    if (platform === 'ios') await press('Cancel');
    await find('Use your location to recycle');
  });
};
