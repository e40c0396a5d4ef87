import { stateAfter } from '#test/stateAfter';
import { CrowdsourcedPackageActions } from '../packageData/crowdsourcedPackagesSlice';
import { ShoppingListActions } from '../shoppingLists/shoppingListSlice';
import { selectIsTakenOver } from './takeOver';

test.each([
  CrowdsourcedPackageActions.setPackageData({ code: '7310' }),
  ShoppingListActions.setIsVisibleInvitingPopup(true),
  ShoppingListActions.setIsVisibleErrorInvitingPopup(true),
])('the scanner waits for the user’s answer: $type', (action) => {
  expect(selectIsTakenOver()(stateAfter(action))).toBe(true);
});
