import { screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import type { CharityCampaign } from '#/api/records/charity';
import { CHARITY_DETAILS_IMPACT, CHARITY_DETAILS_STATIONS } from '#/core/routes';
import { makeStore } from '#test/makeStore';
import { renderIn } from '#test/renderIn';
import { CharitiesActions } from '../charitiesSlice';
import { CharityButton } from './CharityButton';

let mockIsGranted = true;
jest.mock('#/core/appInfo/accessLevels', () => ({
  ...jest.requireActual('#/core/appInfo/accessLevels'),
  selectShouldShowDonationCampaign: () => () => mockIsGranted,
}));

type Case = {
  campaign?: Partial<CharityCampaign>;
  props?: Partial<ComponentProps<typeof CharityButton>>;
  isGranted?: boolean;
};

function show({ campaign, props, isGranted = true }: Case) {
  mockIsGranted = isGranted;
  const store = makeStore();
  const data = { name: 'Beaches', active: true, goal: 5000, company: { name: 'Clean Coast' }, ...campaign };
  store.dispatch(CharitiesActions.getCharityButtonDetailsSuccess({ _id: 'c', data }));
  renderIn(
    store,
    <CharityButton
      shouldShowCharity
      shouldAllowDonation
      personalPoints={1}
      navigationBackScreen={CHARITY_DETAILS_STATIONS}
      {...props}
    />,
  );
}

test.each<Case>([
  { props: { shouldShowCharity: false } },
  { props: { personalPoints: 0 } },
  { campaign: { name: '' } },
  { campaign: { company: {} } },
  { campaign: { active: false } },
  { isGranted: false },
])('%j hides the card', (given) => {
  show(given);
  expect(screen.toJSON()).toBeNull();
});

test.each<[string, boolean, Case]>([
  ['Donate your 1 Coin to support Clean Coast', true, {}],
  [
    'We’ve reached our goal, thank you for your support!',
    false,
    { campaign: { statistics: { donated_points: 5000 } } },
  ],
  [
    'Together, we’re raising 5,000 Coins to support Clean Coast',
    false,
    { props: { shouldAllowDonation: false, personalPoints: undefined, navigationBackScreen: CHARITY_DETAILS_IMPACT } },
  ],
])('"%s" takes donations: %s', (headline, takesDonations, given) => {
  show(given);
  expect(screen.getByText(headline)).toBeTruthy();
  expect(Boolean(screen.queryByText('Donate'))).toBe(takesDonations);
});
