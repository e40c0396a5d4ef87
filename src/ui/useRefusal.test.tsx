import { act, renderHook } from '@testing-library/react-native';
import { setStage } from '#/api/lostAnswers/stages';
import { formError, UNCONFIRMED } from '#/api/rest/handleError';
import { Cancelled } from '#/core/workflow/Cancelled';
import { makeStore } from '#test/makeStore';
import { inStore } from '#test/renderIn';
import { useRefusal } from './useRefusal';

const DOUBT = 'It may have gone through.';

function lose(key: string) {
  setStage(key, 'doubted');
  return formError({ errorStr: DOUBT, errorCode: UNCONFIRMED, key });
}

test('a refusal is there until it is read, and its doubt until the app knows more', () => {
  const { result } = renderHook(() => useRefusal(), inStore(makeStore()));
  const shown = () => [result.current.refusal?.message, result.current.isInDoubt];
  const seen = (step: () => unknown) => {
    act(() => void step());
    return shown();
  };
  expect(seen(() => result.current.showRefusal(formError({ errorStr: 'No' })))).toEqual(['No', false]);
  expect(seen(() => result.current.showRefusal(new Cancelled()))).toEqual(['No', false]);
  expect(seen(() => result.current.showRefusal(lose('one')))).toEqual([DOUBT, true]);
  expect(seen(() => setStage('another', 'shown'))).toEqual([DOUBT, true]);
  expect(seen(() => result.current.forget())).toEqual([undefined, true]);
  expect(seen(() => result.current.showRefusal(lose('one')))).toEqual([DOUBT, true]);
  expect(seen(() => setStage('one', 'shown'))).toEqual([undefined, false]);
});
