import { CrowdsourcedPackageActions } from '#/features/packageData/crowdsourcedPackagesSlice';
import { ShoppingListActions } from '#/features/shoppingLists/shoppingListSlice';
import { stateAfter } from '#test/stateAfter';
import { selectIsScanPopupUp } from './selectIsScanPopupUp';

test.each([
  CrowdsourcedPackageActions.setPackageData({ code: '7310' }),
  ShoppingListActions.setIsVisibleInvitingPopup(true),
  ShoppingListActions.setIsVisibleErrorInvitingPopup(true),
])('the scanner waits for the user’s answer: $type', (action) => {
  expect(selectIsScanPopupUp()(stateAfter(action))).toBe(true);
});
