import { act, screen } from '@testing-library/react-native';
import { imageTools } from '#/platform/imageTools';
import { removePhoto } from '#/platform/removeDocument';
import { TakePhoto } from '#/ui/photo/TakePhoto';
import { makeStore } from '#test/makeStore';
import { renderIn } from '#test/renderIn';
import { PackageCamera } from './PackageCamera';

jest.mock('#/platform/removeDocument');
jest.mock('#/ui/photo/TakePhoto', () => ({ TakePhoto: () => null }));

test('a photo that can’t be cropped leaves no file behind', async () => {
  const small = { path: 'small', width: 640, height: 853 };
  jest.spyOn(imageTools, 'edit').mockResolvedValueOnce(small).mockRejectedValueOnce(new Error('No space left'));
  renderIn(makeStore(), <PackageCamera type="front" packageId="1" onSent={jest.fn()} />);
  const img = { uri: 'taken', width: 3024, height: 4032 };
  await act(async () => screen.UNSAFE_getByType(TakePhoto).props.onNewPhoto({ img }));
  expect(jest.mocked(removePhoto).mock.calls.flat()).toEqual(['taken', 'small']);
});
