import { act, render } from '@testing-library/react-native';
import { createRef } from 'react';
import { ActionModal, type ActionModalHandle } from './ActionModal';

test('each question gets its own first answer, once the modal has left', async () => {
  jest.useFakeTimers();
  const modal = createRef<ActionModalHandle<string, string>>();
  const told: string[] = [];
  let answer: (text: string) => unknown;
  render(<ActionModal ref={modal}>{(_visible, onAnswer) => void (answer = onAnswer)}</ActionModal>);
  const ask = (name: string) => act(() => modal.current!.wakeUpModal((text) => told.push(`${name}: ${text}`), name));

  ask('first');
  act(() => void answer('delete'));
  act(() => void answer('cancel'));
  await act(() => jest.advanceTimersByTimeAsync(499));
  expect(told).toEqual([]);
  ask('second');
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(told).toEqual(['first: delete']);
});
