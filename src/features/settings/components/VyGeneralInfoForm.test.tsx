import type { Middleware } from '@reduxjs/toolkit';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { UserTypes, type UserActions } from '#/core/user/userSlice';
import { getInitialState } from '#/core/user/UserState';
import { simulateAlertPress } from '#/platform/alert/index.web';
import { makeStore } from '#test/makeStore';
import { renderIn } from '#test/renderIn';
import { VyGeneralInfoForm } from './VyGeneralInfoForm';

test('names are sent without the blanks around them, and can’t be changed until the answer is there', async () => {
  const sent: ReturnType<typeof UserActions.updateProfile>[] = [];
  const record: Middleware = () => (next) => (action) => {
    const { type } = action as { type: string };
    if (type === UserTypes.UPDATE_PROFILE) sent.push(action as (typeof sent)[number]);
    return next(action);
  };
  const user = { ...getInitialState(), id: 1, first_name: 'Kim', last_name: 'Berg', dateOfBirth: '05-17-1990' };
  const store = makeStore({ middleware: record, preloadedState: { user } });
  renderIn(store, <VyGeneralInfoForm />);

  fireEvent.changeText(screen.getByLabelText('First name'), ' Kim Lee ');
  fireEvent.changeText(screen.getByLabelText('Last name'), '  ');
  fireEvent.press(screen.getByText('Update profile information'));
  await act(async () => simulateAlertPress('Yes'));
  expect(sent).toMatchObject([{ data: { first_name: 'Kim Lee', last_name: '' } }]);
  // It can be given only once.
  expect(sent[0]!.data).not.toHaveProperty('date_of_birth');
  expect(screen.getByLabelText('Last name').props.editable).toBe(false);
  await act(async () => sent[0]!.reject?.(undefined));
  expect(screen.getByLabelText('Last name').props.editable).toBe(true);
});
