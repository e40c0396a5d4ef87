import type { Phone } from './answers';
import type { Answers } from './modules';

/** The app's build leaves out what an iPhone would need to ask for these. */
const LEFT_OUT = /^ios.*LOCATION_ALWAYS$/;

/** What `RNPermissions` says of what the user has decided already. */
export function createPermissions({ platform, refuses, refused }: Phone): Answers[string] {
  const isRefused = (name: string) => refuses || Boolean(refused?.test(name));
  const request = async (name: string) => {
    if (LEFT_OUT.test(name)) return 'unavailable';
    return isRefused(name) ? 'blocked' : 'granted';
  };
  /** Android tells a refusal for good only when it is asked again. */
  const check = async (name: string) => (platform === 'android' && isRefused(name) ? 'denied' : request(name));
  const forNotifications = async () => ({ status: await request('NOTIFICATIONS'), settings: {} });
  return {
    check,
    request,
    requestMultiple: async (names: string[]) =>
      Object.fromEntries(await Promise.all(names.map(async (name) => [name, await request(name)]))),
    checkNotifications: forNotifications,
    requestNotifications: forNotifications,
  };
}
