import assert from 'node:assert/strict';
import en from '#/i18n/catalogs/en';
import { handIn } from '#sandbox/receipts';
import { refusedCoupon, refusedPhoto } from '#sandbox/seed/receipts';
import { demoUser } from '#sandbox/seed/users';
import { isShown, overlap } from '../layout/screen';
import type { Journeys } from '../simulatedPhone';
import type { RunningApp } from '../startApp';
import { expectInSight } from './expectInSight';

const BREAD = 'Money back on rye crispbread';
const SUBMIT = en['app.receiptForm.summaryBlock.buttons.submit'];

const expectInView = (app: RunningApp, name: string) => expectInSight(app, name, 'Home_tap');

/** The colour on which the system writes the time. */
function colourBehindClock({ views }: RunningApp) {
  const { boxes, boundsOf, size } = views.screen();
  const clock = { x: 30, y: size.insets.top / 2, width: 40, height: 10 };
  return boxes().findLast(
    (box) => box.view.props.backgroundColor && isShown(box) && overlap(boundsOf(box), clock).height === clock.height,
  )?.view.props.backgroundColor;
}

export const pages: Journeys = ({ test }) => {
  test('whoever mends a refused receipt sees that it is still to be sent', async ({ startSignedIn, sandbox }) => {
    const receipt = handIn(sandbox, demoUser, '/pictures/receipt.png', Array(3).fill('cashback-crispbread'));
    receipt.claims[0]!.review = refusedCoupon;
    const app = await startSignedIn();
    await app.press('Rewards_tap', 'Cashback', 'Cashback history', BREAD, `Remove ${BREAD}`);
    await expectInView(app, SUBMIT);
    await app.press(SUBMIT);
    await app.pass(2000);
    assert.equal(receipt.claims.length, 2);

    receipt.photos[0]!.review = refusedPhoto('receipt_not_valid');
    await app.press('Rewards_tap', 'Cashback', 'Cashback history', BREAD, 'Remove', 'Remove');
    await app.press('Add a receipt', 'Take photo', 'Take a photo');
    await expectInView(app, SUBMIT);
  });

  test('the way on from a survey’s question is there, however long another one is', async ({
    startSignedIn,
    sandbox,
  }) => {
    const survey = sandbox.state.news.find(({ _id }) => _id === 'habits')!.data.survey!;
    survey[1]!.options = Array.from({ length: 20 }, (_, value) => ({ title: `Material ${value}`, value }));
    const app = await startSignedIn();
    await app.open({ link: 'gettobrin://notification?id=habits' });
    await app.press('Go to Survey');
    await expectInView(app, 'Next');
    await app.press('Next');
    await expectInView(app, 'Please select an answer.');
    await app.press('One', 'Next', 'Material 19', 'Next');
    await app.write('What would make it easier?', 'More bins');
    await expectInView(app, 'Submit answers');
  });

  test('a survey’s questions don’t slide for who wants less motion', async ({ startSignedIn }) => {
    const app = await startSignedIn({ motion: { isReduced: true } });
    await app.open({ link: 'gettobrin://notification?id=habits' });
    await app.press('Go to Survey', 'One', 'Next');
    assert.ok(app.views.boundsOf(await app.find('Glass')).x < app.views.screen().size.width / 2);
  });

  test('the clock can be read on the profile, wherever that is scrolled', async ({ startSignedIn }) => {
    const app = await startSignedIn();
    await app.press('Profile_tap');
    await app.pass(1000);
    const before = colourBehindClock(app);
    await app.drag({ x: 200, y: 700 }, { y: -500 });
    assert.equal(app.query('Settings_btn'), undefined);
    assert.equal(colourBehindClock(app), before);
  });
};
