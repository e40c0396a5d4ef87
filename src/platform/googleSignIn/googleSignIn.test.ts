import { GoogleSignInErrors, type GoogleSignIn } from './types';

const mockKit = { playServicesAvailable: jest.fn(), signOut: jest.fn(), signIn: jest.fn(), forget: jest.fn() };

jest.mock('react-native', () => {
  const codes = {
    SIGN_IN_CANCELLED: '12501',
    IN_PROGRESS: 'ASYNC_OP_IN_PROGRESS',
    PLAY_SERVICES_NOT_AVAILABLE: 'NO_PLAY',
  };
  const native = {
    getConstants: () => codes,
    configure: async () => {},
    getTokens: async () => ({ accessToken: 'access', idToken: 'identity' }),
    playServicesAvailable: () => mockKit.playServicesAvailable(),
    signOut: () => mockKit.signOut(),
    signIn: () => mockKit.signIn(),
    clearCachedAccessToken: async (token: string) => mockKit.forget(token),
  };
  const simulated: Record<string | symbol, unknown> = {
    Platform: { OS: 'android' },
    TurboModuleRegistry: { getEnforcing: () => native },
  };
  return new Proxy(jest.requireActual('react-native'), { get: (actual, name) => simulated[name] ?? actual[name] });
});

// Not imported: the browser's type check would hold this half against the package's own browser half.
const { googleSignIn } = jest.requireActual<{ googleSignIn: GoogleSignIn }>('./index.native');

const failure = (code: string) => Object.assign(new Error(code), { code });

beforeEach(() => Object.values(mockKit).forEach((call) => call.mockReset()));

test('asks for the account and its token anew, and keeps the identity token to itself', async () => {
  mockKit.signIn.mockResolvedValue({ user: { email: 'a@b.se' } });
  expect(await googleSignIn.signIn()).toEqual({ email: 'a@b.se', accessToken: 'access' });
  expect(mockKit.signOut).toHaveBeenCalled();
  expect(mockKit.forget).toHaveBeenCalledWith('access');
});

test('a closed question is no failure', async () => {
  mockKit.signIn.mockRejectedValue(failure('12501'));
  expect(await googleSignIn.signIn()).toBeNull();
});

test.each([
  ['NO_PLAY', GoogleSignInErrors.PLAY_SERVICES_NOT_AVAILABLE],
  ['ASYNC_OP_IN_PROGRESS', GoogleSignInErrors.IN_PROGRESS],
])('the kit’s own code %s becomes ours', async (kitCode, code) => {
  mockKit.playServicesAvailable.mockRejectedValue(failure(kitCode));
  await expect(googleSignIn.signIn()).rejects.toMatchObject({ code });
});
