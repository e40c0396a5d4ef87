import { combineReducers, configureStore, Tuple } from '@reduxjs/toolkit';
import { render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { reducers } from '#/app/reducers';
import type { AccessLevels } from '#/core/appInfo/AppInfoRecord';
import { AppInfoActions } from '#/core/appInfo/appInfoSlice';
import { PushNotificationsModal } from '#/features/dashboard/prompts/PushNotificationsModal';
import { VyHowItWorks } from '#/features/howItWorks/screens/VyHowItWorks';
import { PolicyTermsScreen } from '#/features/registration/screens/PolicyTermsScreen';
import { ScannerInfo } from '#/features/scanner/screens/ScannerInfo';
import { SheetHost } from '#/ui/sheet/SheetHost';

jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ top: 0, bottom: 0 }) }));

const MONEY = /cash|money/i;

test.each([
  ['the consents', PolicyTermsScreen],
  ['"How it works"', VyHowItWorks],
  ['what the scanner tells of itself', ScannerInfo],
  ['the question for notifications', () => <PushNotificationsModal isVisible />],
])('only where there is money, %s promises it', (_where, Content) => {
  const promisesIn = (accessLevels: AccessLevels) => {
    const store = configureStore({ reducer: combineReducers(reducers), middleware: () => new Tuple() });
    store.dispatch(AppInfoActions.setParams({ accessLevels }));
    const { unmount } = render(
      <Provider store={store}>
        <SheetHost>
          <Content />
        </SheetHost>
      </Provider>,
    );
    const promises = screen.queryAllByText(MONEY, { includeHiddenElements: true }).length;
    unmount();
    return promises;
  };
  expect(promisesIn({ SHOW_CASH: { id: 'SHOW_CASH', type: 'access' } })).toBe(1);
  expect(promisesIn({})).toBe(0);
});
