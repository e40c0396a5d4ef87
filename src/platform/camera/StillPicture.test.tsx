import { render } from '@testing-library/react-native';
import { createRef } from 'react';
import { showNotice } from '../shared/showNotice';
import { heldPicture } from './heldPicture';
import { StillPicture } from './StillPicture';
import type { CameraHandle, CameraTexts } from './types';

jest.mock('../shared/showNotice');

test('a picture that can’t be opened gives no photo, says so, and makes room for another', async () => {
  const ref = createRef<CameraHandle>();
  Object.assign(URL, { createObjectURL: () => 'blob:1', revokeObjectURL: () => undefined });
  Object.assign(globalThis, { createImageBitmap: () => Promise.reject(new Error('No picture')) });
  heldPicture.hold(new Blob());
  render(<StillPicture ref={ref} texts={{ unreadable: 'Unreadable' } as CameraTexts} picture={heldPicture.get()!} />);
  await expect(ref.current!.takePhoto()).rejects.toThrow('No picture');
  expect(showNotice).toHaveBeenCalledWith('Unreadable');
  expect(heldPicture.get()).toBeUndefined();
});
