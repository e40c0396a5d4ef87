import type { Page } from '@playwright/test';
import { linkTo } from '#sandbox/seed/gifts';
import { friendUser } from '#sandbox/seed/users';
import { openLink, simulate } from '../support/simulate';
import type { Dice } from './createDice';
import type { View } from './look';

export const LINKS = [
  ...['settings', 'history', 'SCANNER', 'notifications', 'rewards', 'money-vouchers', 'donate-money', 'stations'],
  ...['DASHBOARD', 'feedback', 'trophy-cases', 'shopping-lists-view', 'recycling-bag', 'cashback', 'PROFILE'],
  ...['levels', 'missions', 'streaks', 'CHALLENGES', 'invite-friend', 'coupon?id=bun', 'tobrin-add-manual-account'],
  linkTo({ code: 'WELCOME' }),
];

type Point = { x: number; y: number };

type Situation = { page: Page; dice: Dice; view: View; ownWord: string };

/** What is about to be done, in words, and the deed. */
type Move = (situation: Situation) => [told: string, deed: () => Promise<unknown>];

const followLink: Move = ({ page, dice }) => {
  const link = dice.pick(LINKS);
  return [`open the link ${link}`, () => openLink(page, link)];
};

const goBack: Move = ({ page }) => ['press Escape', () => page.keyboard.press('Escape')];

/** As quick as a double tap is, or as slow. */
async function pressTwice(page: Page, { x, y }: Point, pause: number) {
  await page.mouse.click(x, y);
  await page.waitForTimeout(pause);
  await page.mouse.down({ clickCount: 2 });
  await page.mouse.up({ clickCount: 2 });
  await page.waitForTimeout(600);
}

const press: Move = (situation) => {
  const { page, dice, view, ownWord } = situation;
  // The tabs are in reach nearly everywhere, and would keep the walk from getting deep.
  const choice = dice.below(5) ? view.controls.filter(({ isTab }) => !isTab) : view.controls;
  // Mostly a screen that is sliding in.
  if (!choice.length) return dice.below(4) ? ['wait', () => page.waitForTimeout(500)] : goBack(situation);
  const { name, isBox, x, y } = dice.pick(choice);
  if (isBox) {
    const typed = dice.pick([ownWord, ownWord, '25', '1234', friendUser.email]);
    const type = async () => {
      await page.mouse.click(x, y, { clickCount: 3 });
      await page.keyboard.insertText(typed);
    };
    return [`type "${typed}" into "${name}"`, type];
  }
  if (dice.below(4)) return [`press "${name}"`, () => page.mouse.click(x, y)];
  const pause = dice.pick([0, 100, 250]);
  return [`press "${name}" again after ${pause} ms`, () => pressTwice(page, { x, y }, pause)];
};

const scroll: Move = ({ page, dice }) => {
  const distance = dice.pick([-600, 400, 900]);
  return [`scroll by ${distance}`, () => page.mouse.move(195, 450).then(() => page.mouse.wheel(0, distance))];
};

const leaveAndReturn: Move = ({ page }) => [
  'leave the app and return',
  async () => {
    for (const state of ['background', 'active']) await simulate(page, 'appState', 'simulateAppState', state);
  },
];

/** Late answers find the user elsewhere. */
const leaveBeforeAnswer: Move = (situation) => {
  const [told, deed] = situation.dice.pick([press, followLink])(situation);
  const [toldNext, leave] = followLink(situation);
  const think = () => situation.page.waitForTimeout(500);
  const wait = () => situation.page.waitForTimeout(3000);
  return [`${told}, ${toldNext} and wait`, () => deed().then(think).then(leave).then(wait)];
};

const often = (times: number, move: Move) => Array<Move>(times).fill(move);
const MOVES = [
  ...often(30, press),
  ...often(4, scroll),
  ...often(4, followLink),
  ...often(3, leaveBeforeAnswer),
  goBack,
  leaveAndReturn,
];

export const nextMove: Move = (situation) => situation.dice.pick(MOVES)(situation);
