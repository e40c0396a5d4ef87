import { setTimeout as sleep } from 'node:timers/promises';
import type { Page } from '@playwright/test';
import type { User } from '#sandbox/seed/users';
import type { RunningSandbox } from '#sandbox/server';
import { sheet } from '../support/controls';
import { createAccount } from '../support/newUser';
import { readSnapshot } from '../support/readSnapshot';
import { sendLogin } from '../support/signIn';
import { openLink } from '../support/simulate';
import { takeCrashes } from '../support/takeCrashes';
import { createDice, type Dice } from './createDice';
import { readView, type View } from './look';
import { LINKS, nextMove } from './moves';
import { giveBelongings, marksOfOthers, typedBy, WALKERS } from './walkers';
import { hasRested, reportIdlePresses } from './reportIdlePresses';
import { trackPressedScreen, watchScreens } from './watchScreens';
import { clearUp, type Condition, CONDITIONS } from './conditions';

const MOVES_IN_A_ROUND = 20;
/** Milliseconds in which the app has to recover; its longest pause between two tries is half a minute. */
const RECOVERY_TIMEOUT = 40_000;

/** What one place may offer. */
const MAX_PRESSES = 25;
const PLACES = [...LINKS, 'notification?id=tip-0'];

/** What the app does by itself, or keeps to itself. */
const OWN_WAYS = {
  'The session has ended.': /(to|from) Auth/,
  'A new user begins with the demo.': /ScannerInit.DEMO_SCAN$/,
  'Only support knows that the version can be pressed.': /press on "Version/,
};

type Walk = {
  page: Page;
  sandbox: RunningSandbox;
  seed: number;
  rounds: number;
  hasPackages: boolean;
  note: (line: string) => void;
};

function findWaiting({ spinners, controls }: View) {
  if (spinners.length) return `A spinner stays: ${spinners.join('; ')}`;
  return controls.length ? undefined : 'Nothing can be pressed.';
}

/** To a page on the app's own host, which is no place of the app. */
function linkNews({ state, url }: RunningSandbox) {
  const button = { show_web_button: true, web_button_label: 'Read the report', web_button_type: 'external_web' };
  const web_link_for_button = `${url.replace('http:', 'https:')}/report`;
  for (const { data } of state.news) Object.assign(data, button, { web_link_for_button });
}

/** Uses the app badly, round by round, and throws the first thing that it finds. */
export async function walk({ page, sandbox, seed, rounds, hasPackages, note }: Walk) {
  const pageErrors: string[] = [];
  page.on('pageerror', (error) => pageErrors.push(error.stack ?? String(error)));
  page.on('popup', (popup) => void popup.close().catch(() => {}));
  page.on('filechooser', (chooser) => void chooser.setFiles('sandbox/pictures/receipt.png').catch(() => {}));
  let user: User | undefined;

  function expectNothingOfOthers(place: string, text: string) {
    const mark = user && marksOfOthers(sandbox, walkers, user).find((one) => text.includes(one));
    if (!mark) return;
    const at = text.indexOf(mark);
    throw new Error(`${user!.email} has "${mark}" ${place}: …${text.slice(Math.max(at - 200, 0), at + 80)}…`);
  }

  async function inspect() {
    const view = await readView(page);
    const [crash] = [...pageErrors, ...(await takeCrashes(page))];
    if (crash) throw new Error(`A crash: ${crash}`);
    const surprise = view.surprises.find((one) => !Object.values(OWN_WAYS).some((way) => way.test(one)));
    if (surprise) throw new Error(surprise);
    // The welcome screen greets whoever was here last.
    if (!view.isSignedOut) expectNothingOfOthers('on screen', view.text);
    return view;
  }

  /** Looks until `complaint` has none. */
  async function until(complaint: (view: View) => unknown) {
    const end = Date.now() + RECOVERY_TIMEOUT;
    for (;;) {
      const found = await complaint(await inspect());
      if (!found) return;
      if (Date.now() > end) throw new Error(String(found));
      await sleep(250);
    }
  }

  async function clearTheWay() {
    await page.keyboard.press('Escape');
    const [cross] = await page.getByRole('alert').getByRole('button').all();
    await cross?.click().catch(() => {});
  }

  /** Closes what lies over the screen until the deed succeeds. */
  const insist = (what: string, deed: (view: View) => Promise<unknown>) =>
    until((view) =>
      deed(view).then(
        () => undefined,
        (failure) => clearTheWay().then(() => `No way to ${what}: ${failure}`),
      ),
    );

  async function logIn(dice: Dice) {
    const { state } = sandbox;
    const next = dice.pick(walkers.filter((one) => one !== user));
    // An earlier round may have deleted the account, or changed its address or password.
    state.users = [...state.users.filter(({ id }) => id !== next.id), structuredClone(next)];
    if (hasPackages) sandbox.steer.fillBag(next);
    note(`log in as ${next.email}`);
    user = undefined;
    await insist('log in', async ({ isSignedOut }) => {
      if (isSignedOut) await sendLogin(page, next);
      await page.getByTestId('BTN_LOGIN').first().waitFor({ state: 'detached' });
    });
    user = next;
  }

  /** In the settings, or else by the service's will. */
  async function logOut(dice: Dice) {
    if (dice.below(3)) {
      note('log out');
      await openLink(page, 'settings');
      const isPressed = await page
        .getByTestId('btn-logout')
        .last()
        .dispatchEvent('click')
        .then(
          () => true,
          () => false,
        );
      if (isPressed) return until(({ isSignedOut }) => !isSignedOut && 'The logout does nothing.');
    }
    note('the service refuses the session');
    await clearUp(sandbox, page);
    sandbox.steer.refuseTokens();
    await until(async ({ isSignedOut }) => {
      if (isSignedOut) return undefined;
      await openLink(page, dice.pick(['history', 'rewards', 'DASHBOARD']));
      await sleep(1000);
      return 'A refused session goes on.';
    });
  }

  async function moveAbout(round: number) {
    for (let step = 0; step < MOVES_IN_A_ROUND; step++) {
      const dice = createDice(seed, round, step);
      const view = await inspect();
      if (view.isSignedOut) return;
      const [told, deed] = nextMove({ page, dice, view, ownWord: typedBy(user!) });
      note(`  ${view.sheets.at(-1) ?? view.screen}: ${told}`);
      await deed();
      await sleep(dice.pick([30, 250, 250, 500]));
    }
  }

  async function expectRecovery() {
    await until(findWaiting);
    // A sheet hides what spins below it.
    for (let left = await sheet(page).count(); left > 0; left--) {
      await page.keyboard.press('Escape');
      await sleep(1000);
      await until(findWaiting);
    }
    if ((await inspect()).isSignedOut) return;
    const saved = await readSnapshot(page);
    if (saved.user.id !== user!.id) return; // not saved yet
    const appSettings = { ...saved.appSettings, savedUserEmail: undefined, savedUserData: undefined }; // for the greeting
    expectNothingOfOthers('in the saved state', JSON.stringify({ ...saved, appSettings }));
  }

  /** All that a place offers has to do something. What matters most comes last there, and is pressed first. */
  async function pressAll(place: string) {
    const pressed = new Set<string>();
    async function arrive() {
      await clearTheWay();
      await openLink(page, place);
      await page.waitForFunction(hasRested, undefined, { timeout: 3000 }).catch(() => {});
      return inspect();
    }

    note(`press all of ${place}`);
    let view = await arrive();
    while (pressed.size < MAX_PRESSES) {
      const control = view.controls.findLast(({ name, isBox, isTab }) => !isBox && !isTab && !pressed.has(name));
      if (!control || view.isSignedOut) return;
      note(`  press "${control.name}"`);
      pressed.add(control.name);
      await page.mouse.click(control.x, control.y);
      await page.evaluate(() => globalThis.outcome);
      const next = await inspect();
      view = next.screen === view.screen && !next.sheets.length ? next : await arrive();
    }
  }

  giveBelongings(sandbox);
  linkNews(sandbox);
  await page.addInitScript(trackPressedScreen);
  await page.addInitScript(reportIdlePresses);
  await createAccount(page);
  page.setDefaultTimeout(5000);
  const newcomer = structuredClone(sandbox.state.users.at(-1)!);
  const walkers = [...WALKERS, newcomer];
  user = newcomer;
  await watchScreens(page);

  for (let round = 1; round <= rounds; round++) {
    const dice = createDice(seed, round);
    const condition = dice.pick(Object.keys(CONDITIONS) as Condition[]);
    const endsWithLogout = !dice.below(3);
    if ((await inspect()).isSignedOut) await logIn(dice);

    note(`round ${round}: the service is ${condition}`);
    await CONDITIONS[condition](sandbox, page);
    await moveAbout(round);
    if (endsWithLogout && !(await inspect()).isSignedOut) await logOut(dice);

    note('the service is healthy');
    await clearUp(sandbox, page);
    // At once, so that late answers to the one reach the next.
    if ((await inspect()).isSignedOut) await logIn(dice);
    await expectRecovery();
    await pressAll(PLACES[(seed + round) % PLACES.length]!);
  }
}
