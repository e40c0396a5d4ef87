import { stateAfter } from '#test/stateAfter';
import { CrowdsourcedPackageActions } from '../packageData/crowdsourcedPackagesSlice';
import { ShoppingListActions } from '../shoppingLists/shoppingListSlice';
import { selectIsTakenOver } from './takeOver';

test.each([CrowdsourcedPackageActions.setPackageData({ code: '7310' })])(
  'the scanner waits for no popup that nobody draws: $type',
  (action) => {
    expect(selectIsTakenOver()(stateAfter(action))).toBe(false);
  },
);

test.each([
  ShoppingListActions.setIsVisibleInvitingPopup(true),
  ShoppingListActions.setIsVisibleErrorInvitingPopup(true),
])('the scanner waits for the answer to a list’s invitation: $type', (action) => {
  expect(selectIsTakenOver()(stateAfter(action))).toBe(true);
});
