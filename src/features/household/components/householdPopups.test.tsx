import { act, fireEvent, screen } from '@testing-library/react-native';
import { AppActions } from '#/core/app/appSlice';
import { intlDefualt } from '#/i18n/messages';
import { makeStore } from '#test/makeStore';
import { showSheet, untilAtRest } from '#test/sheetStage';
import { HouseholdActions } from '../householdSlice';
import { HouseholdErrorPopup } from './HouseholdErrorPopup';
import { HouseholdInvitation } from './householdOverlays';

let store: ReturnType<typeof makeStore>;
beforeEach(() => {
  store = makeStore();
});

const household = () => store.getState().household;

function invite(name: string) {
  const invitation = { _id: name, data: { name, color: '', creator: { fullname: 'Anna' } } };
  store.dispatch(HouseholdActions.getInviteDetailsSuccess(invitation));
  store.dispatch(HouseholdActions.setIsVisibleHouseholdInvitingPopup(true));
}

/** Closes the sheet from its own side, as a swipe does. */
async function dismiss() {
  act(() => void store.dispatch(AppActions.disposeBottomSheetRefs(true)));
  await untilAtRest();
}

test('a declined invitation is dropped, and the next one is put off when its sheet is dismissed', async () => {
  invite('Family');
  await showSheet(<HouseholdInvitation />, store);
  fireEvent.press(screen.getByText('Decline'));
  await untilAtRest();
  expect(household().postponedInviteDetails).toBeNull();

  act(() => invite('Cabin'));
  await dismiss();
  expect(household()).toMatchObject({
    postponedInviteDetails: [{ _id: 'Cabin' }],
    householdInviteDetails: null,
    isVisibleHouseholdInvitingPopup: false,
  });

  for (const [opened, left] of [
    ['Family', [{ _id: 'Cabin' }]],
    ['Cabin', null],
  ] as const) {
    act(() => invite(opened));
    await untilAtRest();
    fireEvent.press(screen.getByText('Decline'));
    await untilAtRest();
    expect(household()).toMatchObject({ postponedInviteDetails: left });
  }
});

test('a Latin name does not turn the Arabic sentence that it begins', async () => {
  invite('Family');
  const language = jest.replaceProperty(intlDefualt, 'locale', 'ar');
  await showSheet(<HouseholdInvitation />, store);
  expect(screen.getByText(/wants to/)).toHaveTextContent(/^\u2068Anna\u2069 /);
  language.restore();
});

test('an invitation that comes while the first one is accepted waits for its own answer', async () => {
  invite('Family');
  await showSheet(<HouseholdInvitation />, store);
  fireEvent.press(screen.getByText('Accept'));
  await untilAtRest();
  for (const name of ['Decline', 'Answer later']) expect(screen.getByRole('button', { name })).toBeDisabled();
  act(() => invite('Cabin'));
  await untilAtRest();
  fireEvent.press(screen.getByRole('button', { name: 'Accept' }));
  await untilAtRest();
  expect(household()).toMatchObject({
    householdInviteDetails: { _id: 'Cabin' },
    isVisibleHouseholdInvitingPopup: true,
  });
});

test('a refused link takes the place of an open invitation, which is put off', async () => {
  invite('Family');
  await showSheet(<HouseholdInvitation />, store);
  act(() => {
    store.dispatch(HouseholdActions.setHouseholdErrorCode('group_not_found'));
    store.dispatch(HouseholdActions.getInviteDetailsSuccess({ error: true }));
  });
  await untilAtRest();
  expect(screen.getByText('Oops, something went wrong')).toBeOnTheScreen();
  expect(household()).toMatchObject({
    postponedInviteDetails: [{ _id: 'Family' }],
    isVisibleHouseholdInvitingPopup: false,
  });
});

test.each(['Close', 'a swipe'])("the host's close runs once after %s", async (way) => {
  const onClosePress = jest.fn();
  const popup = (isVisible: boolean) => (
    <HouseholdErrorPopup isVisible={isVisible} householdErrorCode="group_max_limit" onClosePress={onClosePress} />
  );
  const update = await showSheet(popup(true), store);
  expect(screen.getByText(/You can use 5 sorting bags/)).toBeOnTheScreen();
  if (way === 'Close') fireEvent.press(screen.getByText('Close'));
  else await dismiss();
  await update(popup(false));
  expect(onClosePress).toHaveBeenCalledTimes(1);
});
