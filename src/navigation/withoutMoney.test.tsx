import { screen } from '@testing-library/react-native';
import type { AccessLevels } from '#/core/appInfo/AppInfoRecord';
import { AppInfoActions } from '#/core/appInfo/appInfoSlice';
import { PushNotificationsModal } from '#/features/dashboard/prompts/PushNotificationsModal';
import { VyHowItWorks } from '#/features/howItWorks/screens/VyHowItWorks';
import { PolicyTermsScreen } from '#/features/registration/screens/PolicyTermsScreen';
import { ScannerInfo } from '#/features/scanner/screens/ScannerInfo';
import { SheetHost } from '#/ui/sheet/SheetHost';
import { makeStore } from '#test/makeStore';
import { renderIn } from '#test/renderIn';

jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ top: 0, bottom: 0 }) }));

const MONEY = /cash|money/i;

test.each([
  ['the consents', PolicyTermsScreen],
  ['"How it works"', VyHowItWorks],
  ['what the scanner tells of itself', ScannerInfo],
  ['the question for notifications', () => <PushNotificationsModal isVisible />],
])('only where there is money, %s promises it', (_where, Content) => {
  const promisesIn = (accessLevels: AccessLevels) => {
    const store = makeStore();
    store.dispatch(AppInfoActions.setParams({ accessLevels }));
    const { unmount } = renderIn(
      store,
      <SheetHost>
        <Content />
      </SheetHost>,
    );
    const promises = screen.queryAllByText(MONEY, { includeHiddenElements: true }).length;
    unmount();
    return promises;
  };
  expect(promisesIn({ SHOW_CASH: { id: 'SHOW_CASH', type: 'access' } })).toBe(1);
  expect(promisesIn({})).toBe(0);
});
