import { NavigateToScreenTabs } from './NavigateToScreenTabs';
import { navigateAnotherStackWithParams } from './navigation/navigationService';

jest.mock('./navigation/navigationService', () => ({ navigateAnotherStackWithParams: jest.fn() }));

test('opens the requested tab, and leaves every other text to the caller', () => {
  expect(NavigateToScreenTabs('COUPONS_TAB_REWARDS')).toBe(true);
  expect(navigateAnotherStackWithParams).toHaveBeenLastCalledWith('Balance', 'BalanceMain', {
    setActiveTab: 'coupons',
  });
  expect(NavigateToScreenTabs('TROPHIES_TAB_PROFILE')).toBe(true);
  expect(navigateAnotherStackWithParams).toHaveBeenLastCalledWith('Profile_Stack', 'TrpophyCase', {});
  expect(NavigateToScreenTabs('TROPHIES')).toBe(false);
  expect(navigateAnotherStackWithParams).toHaveBeenCalledTimes(2);
});
