import type { Action } from '@reduxjs/toolkit';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { UserActions } from '#/core/user/userSlice';
import { SheetHost } from '#/ui/sheet/SheetHost';
import { makeStore, recordActions } from '#test/makeStore';
import { renderIn } from '#test/renderIn';
import { Window } from '#test/sheetStage';
import { PhoneCodeSheets, type SheetName } from './PhoneCodeSheets';

function Owner({ first }: { first?: SheetName }) {
  const [shown, show] = useState(first);
  return <PhoneCodeSheets number="+46 70 123 45 67" code="1234" shown={shown} show={show} onNewCode={jest.fn()} />;
}

function open(first?: SheetName) {
  const { actions, record } = recordActions();
  const store = makeStore({ middleware: record });
  renderIn(
    store,
    <Window>
      <SheetHost>
        <Owner first={first} />
      </SheetHost>
    </Window>,
  );
  const isRequest = (action: Action): action is ReturnType<typeof UserActions.requestCode> =>
    action.type === UserActions.requestCode.type;
  return { store, actions, requests: () => actions.filter(isRequest) };
}

function wait(seconds: number) {
  for (let left = seconds; left > 0; left--) act(() => jest.advanceTimersByTime(1000));
}

const button = (name: string) => screen.getByRole('button', { name });

/** Takes a second, in which the sheets change places. */
async function press(name: string) {
  await act(async () => fireEvent.press(button(name)));
  wait(1);
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation(); // the sheet component misses its native scroll view
});
afterEach(() => jest.useRealTimers());

test('there is one code in 59 seconds', async () => {
  const { requests } = open('checkPhone');
  await press('Yes, looks good');
  expect(screen.getByText('00:58')).toBeOnTheScreen();
  wait(57);
  expect(button('Request a new code')).toBeDisabled();
  wait(1);
  expect(screen.getByText('Let’s send you a new code. Ready?')).toBeOnTheScreen();

  await press('Request a new code');
  await press('Nope');
  expect(screen.getByText('Want to try again?')).toBeOnTheScreen();
  expect(button('Visit our help centre')).toBeEnabled();
  expect(button('Request a new code')).toBeDisabled();
  expect(requests()).toMatchObject([{ data: { phone: '+46701234567' } }]);
});

test('the wait for another code passes while the phone holds its timers back', async () => {
  open('checkPhone');
  jest.setSystemTime(Date.now() + 7 * 60_000);
  wait(1);
  await press('Yes, looks good');
  expect(screen.getByText('Did you get the code?')).toBeOnTheScreen();
});

test('a refused resend is not called sent, and may be tried again at once', async () => {
  const { store, requests } = open('checkPhone');
  wait(59);
  await press('Yes, looks good');
  expect(screen.getByText('Did you get the code?')).toBeOnTheScreen();

  await act(async () => requests()[0]!.reject!({}));
  wait(1);
  expect(screen.queryByText('Did you get the code?')).toBeNull();
  expect(store.getState().appNotification.notifications).toMatchObject([
    { message: 'No code was sent. Please try again.' },
  ]);

  act(() => void store.dispatch(UserActions.verifyUserPhoneFail('code_expired')));
  await press('Request a new code');
  expect(requests()).toHaveLength(2);
});

test('a sheet that has gone ends no check that has begun since its closing', async () => {
  const { store, actions } = open();
  act(() => void store.dispatch(UserActions.verifyUserPhoneFail('wrong_code')));
  await act(async () => fireEvent.press(button('Re-enter code')));
  actions.length = 0;
  wait(1);
  expect(screen.queryByText('Hmm. That didn’t work.')).toBeNull();
  expect(actions).toEqual([]);
});
