import { fireEvent, screen } from '@testing-library/react-native';
import { AppActions } from '#/core/app/appSlice';
import { REGISTER_FORM } from '#/features/signIn/registerForm';
import { Form } from '#/ui/form/Form';
import { makeStore } from '#test/makeStore';
import { renderIn } from '#test/renderIn';
import { ReferralField } from './ReferralField';

test.each([
  ['', null],
  ['NEIGHBOUR', 'NEIGHBOUR'],
  ['\u2068NEIGHBOUR\u2069 ', 'NEIGHBOUR'],
  ['NOBODY', 'FRIEND'],
])('after "%s" in place of a friend’s code the next start finds %j', (typed, kept) => {
  const store = makeStore();
  store.dispatch(AppActions.setDeepLinkReferralCode('FRIEND'));
  renderIn(
    store,
    <Form name={REGISTER_FORM} onSubmit={() => undefined}>
      <ReferralField acceptedCodes={['NEIGHBOUR']} />
    </Form>,
  );
  fireEvent.press(screen.getByText('FRIEND'));
  fireEvent.changeText(screen.getByLabelText('Referral code'), typed);
  fireEvent.press(screen.getByText('Save'));
  expect(store.getState().app.deepLinkReferralCode).toBe(kept);
});
