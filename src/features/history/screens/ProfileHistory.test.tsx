import { waitFor } from '@testing-library/react-native';
import { accessToken } from '#/api/token/accessToken';
import { AppActions } from '#/core/app/appSlice';
import { TokenActions } from '#/core/token/tokenSlice';
import { infiniteScrollWatchers } from '#/features/feeds/feedWorkflows';
import { issueToken } from '#sandbox/auth';
import { newEntry } from '#sandbox/ledger';
import { demoUser } from '#sandbox/seed/users';
import { makeStore } from '#test/makeStore';
import { renderScreen } from '#test/renderScreen';
import { serveSandbox } from '#test/serveSandbox';
import { ProfileHistory } from './ProfileHistory';

jest.mock('@shopify/flash-list', () => ({ FlashList: jest.requireActual('react-native').FlatList }));
jest.mock('#/platform/refreshControl', () => ({ RefreshControl: () => null }));

const sandbox = serveSandbox();

test('all packages that wait for a station’s approval are there', async () => {
  sandbox.state.history = Array.from({ length: 45 }, () => newEntry(demoUser.id, 'scans', { status: 'PENDING' }));
  accessToken.value = issueToken(sandbox.state, demoUser);
  const store = makeStore({ watchers: infiniteScrollWatchers() });
  store.dispatch(AppActions.setIsOnline({ networkType: 'wifi' }));
  store.dispatch(TokenActions.setAuthTokenSuccess());
  renderScreen(store, <ProfileHistory />);
  await waitFor(() => expect(store.getState().infiniteScroll.data.historyPending).toHaveLength(45));
});
