import { makeStore } from '#test/makeStore';
import { renderIn } from '#test/renderIn';
import { InviteByLink } from './InviteByLink';
import { QrCode } from './QrCode';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({ setOptions: jest.fn() }),
}));
jest.mock('./QrCode', () => ({ QrCode: jest.fn(() => null) }));
jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ top: 24, bottom: 48 }) }));
const mockWindow = { width: 360, height: 0 };
jest.mock('#/platform/windowSize', () => ({
  ...jest.requireActual<object>('#/platform/windowSize'),
  useWindowSize: () => mockWindow,
}));

test.each([
  [640, 120],
  [673, 160],
])('a phone %i high, with its bars, has room for a code of %i', (height, size) => {
  mockWindow.height = height;
  renderIn(makeStore(), <InviteByLink title="" description="" link="https://example.com/family" />);
  expect(jest.mocked(QrCode).mock.lastCall?.[0]).toMatchObject({ size });
});
