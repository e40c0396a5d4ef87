import assert from 'node:assert/strict';
import en from '#/i18n/catalogs/en';
import { addToBag } from '#sandbox/recycling';
import { demoUser } from '#sandbox/seed/users';
import { OAT_DRINK, screenOf, type Journeys } from '../simulatedPhone';
import { expectInSight } from './expectInSight';

/** Finishes a task of the first mission. */
const TIN = { code: '9520001400155' };

export const home: Journeys = ({ platform, test }) => {
  test('a large phone has marketing’s cards at home on each visit', async ({ startSignedIn }) => {
    const { marketing, press, find } = await startSignedIn({ screen: screenOf(platform, 430, 932) });
    marketing.sendCards([{ id: 'film', title: 'Film night', place: 'SHOW_DASHBOARD' }]);
    await press('Home_tap');
    if (platform === 'ios') await press('Continue');
    await press('Explore rewards'); // which takes its card away: all below it is in sight now
    await press('Home_tap');
    await find('Film night');
    await press('Profile_tap', 'Home_tap');
    await find('Film night');
  });

  test('a low phone has the answers of a survey in sight', async ({ startSignedIn }) => {
    const app = await startSignedIn({ screen: screenOf(platform, 360, 640) });
    const next = en['app.commons.navigation.next'];
    await app.open({ link: 'gettobrin://notification?id=habits' });
    await app.press(en['app.newsCenter.inner.general.buttons.survey.text']);
    await expectInSight(app, 'Two or more', next);
    await app.press('None', next);
    await expectInSight(app, 'Glass', next);
  });

  test('news wait until the user has left a receipt, which can’t be opened again', async ({
    startSignedIn,
    sandbox,
  }) => {
    const { scan, find, query, press, pass } = await startSignedIn();
    await scan(OAT_DRINK.code);
    await find(OAT_DRINK.name);
    await press('scanner_button_doneScanning', 'Continue');
    await find('Your Rewards');
    await pass(5000);
    addToBag(sandbox, demoUser, [TIN]); // on another phone
    await pass(3000);
    assert.equal(query('reward-toast'), undefined);
    await press('Rewards_tap');
    await find('reward-toast');
  });

  test('“You have won” leads to the prize, though the draw was on when the user last looked', async (simulated) => {
    const { startSignedIn, sandbox } = simulated;
    const lottery = sandbox.state.lotteries.find(({ id }) => id === 'lottery-picnic')!;
    const { open, press, find } = await startSignedIn();
    const link = `gettobrin://lotteryHistory?id=${lottery.id}`;
    await open({ link });
    await find(en['app.challenges.lotteryDetail.draw.ongoing.title']);
    await press('Home_tap');
    lottery.stage = 'Won';
    await open({ link });
    await find(en['app.challenges.claim.button']);
  });
};
