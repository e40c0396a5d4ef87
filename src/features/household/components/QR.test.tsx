import { act, screen } from '@testing-library/react-native';
import { AppActions } from '#/core/app/appSlice';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { selectRequestStatus } from '#/core/store/phases';
import { TokenActions } from '#/core/token/tokenSlice';
import { makeStore } from '#test/makeStore';
import { renderScreen } from '#test/renderScreen';
import { HouseholdActions } from '../householdSlice';
import { QR } from './QR';

const ID = 'family';

test('the code stays while its link is fetched anew for who comes back to the app', async () => {
  const asked: ReturnType<typeof HouseholdActions.getInviteLink>[] = [];
  const store = makeStore({
    middleware: () => (next) => (action) => {
      const sent = action as (typeof asked)[number];
      if (sent.type === HouseholdActions.getInviteLink.type) asked.push(sent);
      return next(action);
    },
  });
  const tell = (...actions: Parameters<typeof store.dispatch>[0][]) =>
    actions.forEach((action) => act(() => void store.dispatch(action)));
  tell(AppActions.setIsOnline({ networkType: 'wifi' }), AppSettingsActions.setLastOpenTime(Date.now()));
  tell(TokenActions.setAuthTokenSuccess());
  renderScreen(store, <QR id={ID} title="" description="" />);
  const data = { householdId: ID, data: { invite_link: 'https://example.com/family' } };
  tell(HouseholdActions.getInviteLinkSuccess(data as never));
  act(() => asked[0]!.resolve?.(data as never));
  tell(AppActions.setAppState('background'), AppActions.setAppState('active'));
  expect(selectRequestStatus(HouseholdActions.getInviteLink)(store.getState())).toBe('asked');
  expect(screen.getByRole('img', { name: 'QR code of your invitation' })).toBeOnTheScreen();
});
