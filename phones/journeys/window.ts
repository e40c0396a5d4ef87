import assert from 'node:assert/strict';
import { fontFace } from '../layout/fonts';
import type { Box } from '../layout/layOut';
import { overlap } from '../layout/screen';
import { screenOf, type Journeys } from '../simulatedPhone';

const COUPON = 'A cinnamon bun, on the house, 60 Coins';
const EDGES = 2 * 16;

export const windows: Journeys = ({ platform, test }) => {
  test('a closed fold shows whole what an open one did', async ({ startSignedIn }) => {
    const { press, window, pass, find, views } = await startSignedIn({ screen: screenOf(platform, 673, 841) });
    const widthOf = async (name: string) => views.boundsOf(await find(name)).width;
    await press('Rewards_tap', 'Coupons');
    assert.equal(await widthOf(COUPON), 673 - EDGES);
    window.resize({ width: 344, height: 882 });
    await pass(1000);
    assert.equal(await widthOf(COUPON), 344 - EDGES);
    await press(COUPON);
  });
  test('a long list is drawn wherever it is scrolled to', async ({ startSignedIn, sandbox }) => {
    const { coupons } = sandbox.state;
    const bun = coupons[0]!;
    for (let number = 1; number <= 60; number++) coupons.push({ ...bun, id: `bun-${number}`, title: `Bun ${number}` });
    const { press, drag, views } = await startSignedIn();
    await press('Rewards_tap', 'Coupons');
    for (let page = 0; page < 6; page++) await drag({ x: 195, y: 600 }, { y: -450 });
    const screen = views.screen();
    const isBun = ({ view }: Box) => /^Bun \d/.test(String(view.props.accessibilityLabel));
    const seen = screen.boxes().filter((box) => isBun(box) && overlap(screen.boundsOf(box), screen.room()).height);
    assert.ok(seen.length > 1, 'The list is blank here');
  });
  test('an Arabic word is as wide as its joined letters', async () => {
    const { width } = fontFace('Antarctica-Bold').measure('مقفل');
    assert.ok(Math.abs(width - 2.26) < 0.05, `It is ${width} times as wide as its letters are high`);
  });
};
