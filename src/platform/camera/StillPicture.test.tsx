import { act, render } from '@testing-library/react-native';
import { createRef } from 'react';
import { imageTools } from '../imageTools';
import { showNotice } from '../shared/showNotice';
import { heldPicture } from './heldPicture';
import { StillPicture } from './StillPicture';
import type { CameraHandle, CameraTexts } from './types';

jest.mock('../shared/showNotice');
jest.mock('./readCodes', () => ({ readCodes: async () => [] }));

test.each([
  [true, ['No code'], undefined],
  [false, [], 'blob:1'],
])('a picture without a code, before a camera for codes: %s', async (isForCodes, notices, held) => {
  jest.useFakeTimers();
  jest.mocked(showNotice).mockClear();
  Object.assign(URL, { createObjectURL: () => 'blob:1', revokeObjectURL: () => undefined });
  Object.assign(globalThis, { createImageBitmap: async () => ({ width: 8, height: 8, close: () => undefined }) });
  heldPicture.hold(new Blob());
  const texts = { noCode: 'No code' } as CameraTexts;
  const camera = { texts, isForCodes, codeTypes: ['ean-13' as const], onCode: () => false };
  render(<StillPicture {...camera} picture={heldPicture.get()!} />);
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  expect(jest.mocked(showNotice).mock.calls.flat()).toEqual(notices);
  expect(heldPicture.get()?.address).toBe(held);
  jest.useRealTimers();
});

test('a picture that can’t be opened gives no photo, says so, and makes room for another', async () => {
  const ref = createRef<CameraHandle>();
  Object.assign(URL, { createObjectURL: () => 'blob:1', revokeObjectURL: () => undefined });
  jest.spyOn(imageTools, 'edit').mockRejectedValue(new Error('No picture'));
  heldPicture.hold(new Blob());
  render(<StillPicture ref={ref} texts={{ unreadable: 'Unreadable' } as CameraTexts} picture={heldPicture.get()!} />);
  await expect(ref.current!.takePhoto()).rejects.toThrow('No picture');
  expect(showNotice).toHaveBeenCalledWith('Unreadable');
  expect(heldPicture.get()).toBeUndefined();
});
