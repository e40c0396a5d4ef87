import assert from 'node:assert/strict';
import en from '#/i18n/catalogs/en';
import { isShown, SCROLLS } from '../layout/screen';
import { textOf } from '../layout/touch';
import { OAT_DRINK, type Journeys } from '../simulatedPhone';

export const hands: Journeys = ({ platform, test }) => {
  test('the colours of a shared receipt are round, and one can be chosen', async ({ startSignedIn }) => {
    const { scan, find, press, pass, views } = await startSignedIn();
    const swatches = () => views.all().filter(({ props }) => props.accessibilityRole === 'radio');
    await scan(OAT_DRINK.code);
    await find(OAT_DRINK.name);
    await press('scanner_button_doneScanning', 'Continue');
    await find('Your Rewards');
    await press(en['app.scannerReceiptShare.buttons.share']);
    await press(String(swatches()[1]!.props.accessibilityLabel));
    const [, chosen, ...others] = swatches();
    assert.ok((chosen!.props.accessibilityState as { checked: boolean }).checked);
    for (const swatch of [chosen!, ...others]) {
      const { width, height } = views.boundsOf(swatch);
      assert.ok(Math.abs(width - height) < 1, `It is ${width} wide and ${height} high`);
    }
    const { boxes, contentOf } = views.screen();
    const sheet = boxes().findLast(({ view }) => SCROLLS.test(view.viewName))!;
    assert.ok(contentOf(sheet).height <= sheet.frame.height, 'The colours have no room under the picture');
    await press('Close'); // for who can't drag it away
    await pass(1000);
    assert.equal(swatches().length, 0);
  });

  test('a choice opens from the corners of its box on', async ({ startSignedIn }) => {
    const { open, press, find, views, tap, pass } = await startSignedIn();
    await open({ link: 'gettobrin://settings' });
    for (const [section, choice] of [
      ['Profile information', 'Gender, Select'],
      ['Change currency', 'Currency, SEK'],
    ] as const) {
      await press(section);
      const opener = views.screen().boxOf((await find(choice)).tag)!;
      const { x, y, width, height } = views.boundsOf(opener.parent!.view);
      for (const [left, top] of [
        [2, 2],
        [width - 2, height - 2],
      ] as const) {
        await tap({ x: x + left, y: y + top });
        await press('Close');
        await pass(1000);
      }
    }
  });

  test('a coupon’s page scrolls, wherever the finger begins', async ({ startSignedIn }) => {
    const { press, drag, find, views } = await startSignedIn();
    await press('Rewards_tap', 'Coupons', 'A cinnamon bun, on the house, 60 Coins');
    const before = views.boundsOf(await find('About')).y;
    await drag({ x: 195, y: 75 }, { y: -60 });
    assert.ok(views.boundsOf(await find('About')).y < before);
  });

  if (platform === 'ios') {
    test('a title is in the middle, also beside a button', async ({ startSignedIn }) => {
      const { press, find, pass, views } = await startSignedIn();
      await press('Rewards_tap', 'donate', 'Clean Coast');
      await find('OrganizationDonation_btn_donate');
      await pass(1000); // it slides in
      const { boxes, boundsOf, size } = views.screen();
      const title = boxes().find(
        (box) => box.view.props.numberOfLines === 1 && textOf(box.view) === 'Clean Coast' && isShown(box),
      )!;
      const { x, width } = boundsOf(title);
      assert.ok(Math.abs(x + width / 2 - size.width / 2) < 1, `It is ${width} wide, at ${x}`);
    });
  }
};
