import assert from 'node:assert/strict';
import en from '#/i18n/catalogs/en';
import { OAT_DRINK, type Journeys } from '../simulatedPhone';

const OFFLINE = en['app.app.check.internetConnection'];
const MINUTE = 60_000;

/** Asks whether the service can be reached. */
const isQuestion = (request: string) => request.startsWith('HEAD');

export const network: Journeys = ({ test, platform }) => {
  test('a network that comes and goes is noticed, also by an app that is started anew', async (simulated) => {
    const first = await simulated.startSignedIn();
    first.network.turn({ isOff: true });
    await first.find(OFFLINE);
    const { requests, network, find, query, pass } = simulated.start();
    await find(OFFLINE);
    assert.deepEqual(requests, []);
    network.turn({});
    await find('Home_tap');
    await pass(2000);
    assert.equal(query(OFFLINE), undefined);
  });

  test('an answer that hangs comes when the network is better', async ({ startSignedIn }) => {
    const { network, scan, find, query, pass, requests } = await startSignedIn();
    network.turn({ hangs: /scans/ });
    await scan(OAT_DRINK.code);
    await pass(MINUTE);
    assert.equal(query(OAT_DRINK.name), undefined);
    network.turn({});
    await find(OAT_DRINK.name);
    assert.equal(requests.filter((request) => /^POST.*scans/.test(request)).length, 1);
  });

  if (platform === 'ios') return;

  test('a network that keeps Google out is as good as any other, as long as the service answers', async (simulated) => {
    const first = await simulated.startSignedIn();
    await first.pass(MINUTE);
    assert.equal(first.requests.some(isQuestion), false);
    first.network.turn({ isFiltered: true });
    await first.pass(MINUTE);
    assert.equal(first.query(OFFLINE), undefined);

    const { network, find, query, pass } = simulated.start();
    await find('Home_tap');
    await pass(2000);
    assert.equal(query(OFFLINE), undefined);
    network.turn({ isFiltered: true, hangs: /./ });
    await pass(2 * MINUTE);
    await find(OFFLINE);
  });
};
