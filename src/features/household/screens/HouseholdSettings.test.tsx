import { act, fireEvent, screen } from '@testing-library/react-native';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { UserActions } from '#/core/user/userSlice';
import { openAlerts, simulateAlertPress } from '#/platform/alert/index.web';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { makeStore } from '#test/makeStore';
import { renderScreen } from '#test/renderScreen';
import { householdBag } from '../bagRecords';
import { HouseholdSettings } from './HouseholdSettings';

const sendEvent = jest.spyOn(AnalyticsService, 'sendEvent').mockResolvedValue(null);

const member = (accountId: number, creator: boolean) => ({
  accountId,
  fullname: `User ${accountId}`,
  email: '',
  creator,
});
const home = {
  _id: 'home',
  data: { name: 'Home', type: 'HOUSEHOLD', color: '#CCE4FF', members: [member(1, true), member(2, false)] },
  meta: { owner: '1' },
};

test.each([
  ['Delete bag', 1, ANALYTICS_EVENTS.HOUSEHOLD_DELETE_BAG],
  ['Leave bag', 2, ANALYTICS_EVENTS.HOUSEHOLD_LEAVE_BAG],
  ['Remove User 2', 1, ANALYTICS_EVENTS.HOUSEHOLD_REMOVE_MEMBER],
])('a double press on "%s" asks once, and reports the answer alone', async (name, id, event) => {
  const store = makeStore();
  store.dispatch(UserActions.loginSuccess({ id }));
  store.dispatch(AppSettingsActions.setSelectedRecyclingBag(householdBag(home)));
  renderScreen(store, <HouseholdSettings />);
  const button = screen.getByRole('button', { name });
  await act(async () => [1, 2].forEach(() => fireEvent.press(button)));
  expect(openAlerts).toHaveLength(1);
  await act(async () => simulateAlertPress('Cancel'));
  const reports = sendEvent.mock.calls.filter(([sent]) => sent === event);
  expect(reports).toEqual([[event, { type: 'cancel' }]]);
});
