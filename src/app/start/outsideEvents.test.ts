import type { Action } from '@reduxjs/toolkit';
import { AppActions } from '#/core/app/appSlice';
import { settings } from '#/core/config/settings';
import { UserActions } from '#/core/user/userSlice';
import { latest, onceAtStart, type Watcher } from '#/core/workflow/watch';
import { LinkActions } from '#/navigation/links/LinkActions';
import { notificationOpenHandler } from '#/navigation/push/notificationOpenHandler';
import { simulateAttributionLink, simulateConversion } from '#/platform/attribution';
import { cloudMessaging } from '#/platform/cloudMessaging';
import { linkOpener, recordedLinks, simulateLink } from '#/platform/linkOpener';
import { phoneNotifications, simulatePhoneNotification } from '#/platform/phoneNotifications';
import { openWebLink } from '#/services/links/openWebLink';
import { paramsOf } from '#/services/links/readLink';
import { makeStore, recordActions } from '#test/makeStore';
import { appStartWatchers } from './appStartWorkflows';
import { watchOutsideEvents } from './outsideEvents';

const launchLink = jest.spyOn(linkOpener, 'launchLink');

const { actions, record } = recordActions();
let app = makeStore();
const dispatch = (action: Action) => app.dispatch(action);

const settle = () => new Promise((resolve) => setTimeout(resolve, 10));
const opened = () =>
  actions
    .splice(0)
    .flatMap(({ type, url }: Action & { url?: string }) => (type === AppActions.deepLinkRedirect.type ? [url] : []));
const campaigns = () => {
  const { appFlyerCampaignId, appFlyerExistingUserCampaignId } = app.getState().appSettings;
  return [appFlyerCampaignId, appFlyerExistingUserCampaignId];
};

const signIn = () => dispatch(UserActions.loginSuccess({ id: 7 } as never));

/** The app starts anew, by this link if there is one. */
async function start(link: string | null = null, more: Watcher[] = []) {
  app.end();
  actions.length = 0;
  app = makeStore({ watchers: [...appStartWatchers(), ...more], middleware: record });
  launchLink.mockResolvedValueOnce(link);
  simulateLink('too early');
  dispatch(AppActions.setAppStateLoaded());
  await settle();
}

beforeEach(() => start());

test('the link that launched the app is offered at each sign-in, until a user has had it', async () => {
  await start('gettobrin://launched');
  expect(opened()).toEqual(['gettobrin://launched']);
  dispatch(LinkActions.follow('gettobrin://launched', {}, false));
  signIn();
  await settle();
  expect(opened()).toEqual(['gettobrin://launched']);

  dispatch(LinkActions.follow('gettobrin://launched', {}, true));
  dispatch(UserActions.logout());
  signIn();
  await settle();
  dispatch(UserActions.logout());
  expect(opened()).toEqual([]);
});

test('a link that needs no user is offered no second time, however it names its kind', async () => {
  for (const link of ['recover-password?code=1', `launch?params=${btoa('{"tobrin_type":"recover-password"}')}`]) {
    simulateLink(`gettobrin://${link}`);
    dispatch(LinkActions.follow(`gettobrin://${link}`, {}, false));
    signIn();
    expect(opened()).toEqual([`gettobrin://${link}`]);
  }
});

test('an invitation waits on while its user recovers a password by another link', () => {
  const links = ['gettobrin://group?code=1', 'gettobrin://recover-password?code=2'];
  for (const link of links) {
    simulateLink(link);
    dispatch(LinkActions.follow(link, {}, false));
  }
  signIn();
  expect(opened()).toEqual([...links, links[0]]);
});

test('links that nobody has followed are kept for the next run, and a phone is told which are secret', () => {
  const keepLinks = jest.spyOn(linkOpener, 'keepLinks');
  const links = ['gettobrin://group?code=3', 'gettobrin://recover-password?code=4'];
  links.forEach(simulateLink);
  const end = (link: string, isSignedIn: boolean) => {
    const [kept] = keepLinks.mock.lastCall!;
    dispatch(LinkActions.follow(link, {}, isSignedIn));
    dispatch(AppActions.resetDeepLinkRedirect());
    return kept;
  };
  const [invitation, recovery] = links.map((url, index) => ({ url, isSecret: index === 1 }));
  expect([end(links[1]!, false), end(links[0]!, true)]).toEqual([[invitation, recovery], [invitation]]);
  expect(keepLinks).toHaveBeenLastCalledWith([]);
});

test('what attribution tells beside a link is kept with it, and tells whether it is secret', () => {
  const keepLinks = jest.spyOn(linkOpener, 'keepLinks');
  const keep = (kind: string, code: string) => {
    simulateAttributionLink({ deep_link_value: 'launch', tobrin_type: kind, code });
    return keepLinks.mock.lastCall![0].at(-1)!;
  };
  const invitation = keep('group', 'AB12');
  expect(paramsOf(invitation.url)).toEqual({ tobrin_type: 'group', code: 'AB12' });
  expect([invitation, keep('recover-password', 'S3CRET')].map(({ isSecret }) => isSecret)).toEqual([false, true]);
  expect(paramsOf(keep('group', 'Ł').url)).toEqual({});
});

test('a link that comes while the app runs is offered once more to the first who signs in', () => {
  simulateLink('gettobrin://history');
  dispatch(LinkActions.follow('gettobrin://history', {}, false));
  signIn();
  dispatch(LinkActions.follow('gettobrin://history', {}, true));
  dispatch(UserActions.logout());
  signIn();
  dispatch(UserActions.logout());
  expect(opened()).toEqual(['gettobrin://history', 'gettobrin://history']);
});

test('however often the user signs in and out, a link and a notification count once', async () => {
  actions.length = 0;
  simulateLink('gettobrin://settings');
  simulatePhoneNotification({ ab_uri: 'gettobrin://stations' }, 'opened');
  await settle();
  expect(actions.map(({ type }) => type)).toEqual([
    AppActions.deepLinkRedirect.type,
    AppActions.notificationOpenHandler.type,
  ]);
});

test('the link of a tapped push is followed once, although the system hands it over too', () => {
  const url = 'gettobrin://verify-email?code=1';
  app.run(notificationOpenHandler, { notification: { url } });
  simulateLink(url);
  expect(opened()).toEqual(['verify-email?code=1']);

  const later = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 5000);
  simulateLink(url);
  later.mockRestore();
  dispatch(LinkActions.follow(url, {}, true));
  expect(opened()).toEqual([url]);
});

describe('of what is pressed in the app', () => {
  const site = `https://${settings.linkHosts[0]}`;

  test.each([
    `${site}/missions`,
    `${site}/coupon?id=7`,
    `${site}/launch?params=${btoa('{"tobrin_type":"reward_tab"}')}`,
    'gettobrin://unknown',
  ])('%s leads into it', async (link) => {
    await openWebLink(link);
    expect([opened(), recordedLinks.splice(0)]).toEqual([[link], []]);
  });

  test.each([site, `${site}/faq`, `${site}/x1Y2`, `${site}/group`])('%s is a page for the browser', async (link) => {
    await openWebLink(link);
    expect([opened(), recordedLinks.splice(0)]).toEqual([[], [['open', link]]]);
  });
});

test('a campaign is kept for the onboarding, or for the user who is there', () => {
  simulateAttributionLink({ onboarding_campaign: 'spring' });
  expect(campaigns()).toEqual(['spring', null]);
  signIn();
  simulateAttributionLink({ existingUser_campaign: 'cans' });
  expect(campaigns()).toEqual(['spring', 'cans']);
  dispatch(UserActions.logout());
  simulateAttributionLink({ existingUser_campaign: 'cans' });
  expect(campaigns()).toEqual([null, 'cans']);
});

test('a friend’s invitation that led to the install is opened', () => {
  const data = {
    is_first_launch: true,
    af_channel: 'invite_friends',
    invite_code: 'AB12',
    onboarding_campaign: 'friends',
  };
  simulateConversion({ data });
  expect(opened()).toEqual(['referral?code=AB12']);
  expect(campaigns()[0]).toBe('friends');
});

test('an invitation without a code opens nothing', () => {
  simulateConversion({ data: { is_first_launch: true, af_channel: 'invite_friends' } });
  simulateAttributionLink({ af_channel: 'invite_friends' });
  expect(opened()).toEqual([]);
});

test('the push that launched the app is offered like a link, once although several services tell of it', async () => {
  const url = 'gettobrin://pushed';
  jest.spyOn(phoneNotifications, 'getInitialNotification').mockResolvedValueOnce({ payload: { ab_uri: url } });
  jest.spyOn(cloudMessaging, 'getInitialNotification').mockResolvedValueOnce({ data: { uri: url } });
  await start(url, [latest(AppActions.notificationOpenHandler, notificationOpenHandler)]);
  expect(opened()).toEqual(['pushed']);

  const offeredAtSignIn = () => {
    actions.length = 0;
    signIn();
    return actions.filter(({ type }) => type === AppActions.deepLinkRedirect.type);
  };
  expect(offeredAtSignIn()).toMatchObject([{ url: 'pushed', params: { ab_uri: url } }]);
  dispatch(LinkActions.follow('pushed', {}, true));
  dispatch(UserActions.logout());
  expect(offeredAtSignIn()).toEqual([]);
});

test('a gift that launched the app is kept for the next user, and offered no second time', async () => {
  const url = 'gettobrin://gift?params=e30=';
  await start(url);
  expect(opened()).toContain(url);
  dispatch(LinkActions.follow(url, {}, false));
  signIn();
  expect(opened()).not.toContain(url);
});

const INVITATION = 'gettobrin://group?code=5';

test.each([
  ['nothing', null, [INVITATION]],
  [
    'the link to a new password',
    'gettobrin://recover-password?code=6',
    ['gettobrin://recover-password?code=6', INVITATION],
  ],
  ['another link that needs a user', 'gettobrin://history', ['gettobrin://history']],
  ['the same invitation', INVITATION, [INVITATION]],
])('an invitation that the last run has kept is opened by a start by %s', async (_case, link, expected) => {
  jest.spyOn(linkOpener, 'keptLinks').mockReturnValueOnce([INVITATION]);
  launchLink.mockResolvedValueOnce(link);
  const later = recordActions();
  const next = makeStore({ watchers: [onceAtStart(watchOutsideEvents)], middleware: later.record });
  next.dispatch(AppActions.setAppStateLoaded());
  await settle();
  next.dispatch(AppActions.setAppReady());
  next.end();
  const urls = later.actions.filter(({ type }) => type === AppActions.deepLinkRedirect.type);
  expect(urls.map((action) => (action as { url?: string }).url)).toEqual(expected);
});
