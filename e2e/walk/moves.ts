import type { Page } from '@playwright/test';
import { linkTo } from '#sandbox/seed/gifts';
import { friendUser } from '#sandbox/seed/users';
import { openLink, simulate } from '../support/simulate';
import type { Dice } from './createDice';
import type { View } from './look';

const LINKS = [
  ...['settings', 'history', 'SCANNER', 'notifications', 'rewards', 'money-vouchers', 'donate-money', 'stations'],
  ...['DASHBOARD', 'feedback', 'trophy-cases', 'shopping-lists-view', 'recycling-bag', 'cashback', 'PROFILE'],
  ...['levels', 'missions', 'streaks', 'CHALLENGES', 'invite-friend', 'coupon?id=bun', 'tobrin-add-manual-account'],
  linkTo({ code: 'WELCOME' }),
];

type Situation = { page: Page; dice: Dice; view: View; ownWord: string };

/** What is about to be done, in words, and the deed. */
type Move = (situation: Situation) => [told: string, deed: () => Promise<unknown>];

const followLink: Move = ({ page, dice }) => {
  const link = dice.pick(LINKS);
  return [`open the link ${link}`, () => openLink(page, link)];
};

const goBack: Move = ({ page }) => ['press Escape', () => page.keyboard.press('Escape')];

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
  const clickCount = dice.below(6) ? 1 : 2;
  return [`press "${name}"${clickCount > 1 ? ' twice' : ''}`, () => page.mouse.click(x, y, { clickCount })];
};

const scroll: Move = ({ page, dice }) => {
  const distance = dice.pick([-600, 400, 900]);
  return [`scroll by ${distance}`, () => page.mouse.move(195, 450).then(() => page.mouse.wheel(0, distance))];
};

const lookAway: Move = ({ page }) => [
  'leave the app and return',
  async () => {
    for (const state of ['background', 'active']) await simulate(page, 'appState', 'simulateAppState', state);
  },
];

const often = (times: number, move: Move) => Array<Move>(times).fill(move);
const MOVES = [...often(30, press), ...often(4, scroll), ...often(4, followLink), goBack, lookAway];

export const nextMove: Move = (situation) => situation.dice.pick(MOVES)(situation);
