// Follows RNPermissionsModuleImpl.kt, RNPermissions.mm
import type { PartContext } from '.';

/** What somebody has chosen in the phone's settings. Only on an iPhone can a parent or an employer forbid something. */
type Choice = { names: RegExp; status: 'granted' | 'unavailable' };

/** What a slow Android phone needs to find out that it has nothing to ask, in milliseconds. */
const NO_QUESTION = 700;

/** The system's questions, and what it keeps of their answers. */
export function createPermissions({ phone, appState: { cover } }: PartContext) {
  const { refusesPermissions, refused, asksFor, asked, leavesQuestions } = phone;
  const isAndroid = phone.platform === 'android';
  let choice: Choice | undefined;

  const chosenFor = (name: string) => (choice?.names.test(name) ? choice.status : undefined);
  const isOpen = (name: string) => !chosenFor(name) && Boolean(asksFor?.test(name)) && asked.get(name) !== 'for good';
  const isRefusedOnce = (name: string) => asked.get(name) === 'once';
  /** What the user says, or has said. */
  const decisionOn = (name: string) =>
    chosenFor(name) ?? (refusesPermissions || refused?.test(name) ? 'blocked' : 'granted');

  async function check(name: string) {
    const decision = decisionOn(name);
    // Android tells a refusal for good only when it is asked again.
    return isOpen(name) || (isAndroid && decision === 'blocked') ? 'denied' : decision;
  }
  async function request(name: string) {
    const decision = decisionOn(name);
    const isRefused = decision === 'blocked';
    if (!isOpen(name)) {
      if (isRefused && isAndroid) await cover(NO_QUESTION);
      return decision;
    }
    await cover();
    // Android calls "blocked" also what has never been refused.
    if (leavesQuestions) return isRefusedOnce(name) ? 'denied' : 'blocked';
    if (isRefused && isAndroid && !isRefusedOnce(name)) {
      asked.set(name, 'once');
      return 'denied';
    }
    asked.set(name, 'for good');
    return decision;
  }
  const isAllowed = (name: string) => !isOpen(name) && decisionOn(name) === 'granted';
  /** Only an iPhone has a question here: newer Androids ask for a permission like the others. */
  const forNotifications = (ask: typeof check) => async () => ({
    status: isAndroid ? decisionOn('NOTIFICATIONS') : await ask('NOTIFICATIONS'),
    settings: {},
  });
  return {
    isAllowed,
    choose: (names: RegExp, status: Choice['status']) => void (choice = { names, status }),
    modules: {
      RNPermissions: {
        check,
        request,
        requestMultiple: async (names: string[]) =>
          Object.fromEntries(await Promise.all(names.map(async (name) => [name, await request(name)]))),
        checkNotifications: forNotifications(check),
        requestNotifications: forNotifications(request),
      },
    },
  };
}
