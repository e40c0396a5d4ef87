import { act, screen } from '@testing-library/react-native';
import { demoUser } from '#sandbox/seed/users';
import { renderScreen } from '#test/renderScreen';
import { until } from '#test/until';
import { startWholeApp } from '#test/wholeApp';
import { CharitiesActions } from '../charitiesSlice';
import { CharityDetails } from './CharityDetails';

jest.mock('#/core/appInfo/accessLevels', () => ({
  ...jest.requireActual('#/core/appInfo/accessLevels'),
  selectShouldShowDonationCampaign: () => () => true,
}));

test('a campaign shows what has been given since its card was drawn', async () => {
  const { sandbox, store, untilSettled, signIn, signOut } = await startWholeApp();
  const selectCampaign = () => store.getState().charities.charityButtonCampaign;
  signIn(demoUser);
  store.dispatch(CharitiesActions.getCharityButtonDetails());
  await until(selectCampaign);
  sandbox.state.campaign.others.points = 43_210;
  renderScreen(store, <CharityDetails charityButtonCampaign={selectCampaign()!} />);
  await act(untilSettled);
  expect(screen.getByText('43,210')).toBeOnTheScreen();
  act(signOut);
  await sandbox.stop();
});
