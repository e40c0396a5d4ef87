import { launchImageLibraryAsync } from 'expo-image-picker';
import { Platform } from 'react-native';
import { imageTools } from '../imageTools';
import { filePicker } from './index';

jest.mock('expo-image-picker', () => ({ launchImageLibraryAsync: jest.fn() }));

const original = { uri: 'file:///original.jpg', mimeType: 'image/jpeg', width: 3024, height: 4032 };
const small = { path: 'file:///small.jpg', width: 2000, height: 2667 };

test.each([
  ['whole', 'ios', { isWhole: true }, false, small.path],
  ['to crop', 'ios', {}, true, original.uri],
  // Android's own picker keeps the original's metadata, its place too.
  ['to crop as one likes', 'android', { isWhole: true }, true, small.path],
] as const)('a picture %s comes from the library of %s', async (_, system, options, allowsEditing, uri) => {
  jest.replaceProperty(Platform, 'OS', system);
  jest.spyOn(imageTools, 'edit').mockResolvedValue(small);
  const launch = jest.mocked(launchImageLibraryAsync).mockResolvedValue({ canceled: false, assets: [original] });
  expect(await filePicker.pickPicture(options)).toMatchObject({ uri });
  expect(launch).toHaveBeenLastCalledWith(expect.objectContaining({ allowsEditing }));
});

test('a panorama stays as high as a photo', async () => {
  const edit = jest.spyOn(imageTools, 'edit').mockResolvedValue(small);
  const assets = [{ ...original, width: 12_000, height: 3000 }];
  jest.mocked(launchImageLibraryAsync).mockResolvedValue({ canceled: false, assets });
  await filePicker.pickPicture({ isWhole: true });
  expect(edit).toHaveBeenLastCalledWith(original.uri, expect.objectContaining({ widest: 8000 }));
});

test('a receipt that a browser can’t draw is left to the service, which says why it refuses it', async () => {
  jest.replaceProperty(Platform, 'OS', 'web');
  const edit = jest.spyOn(imageTools, 'edit').mockRejectedValue(new Error('Unreadable'));
  const assets = [{ ...original, width: 0, height: 0 }];
  jest.mocked(launchImageLibraryAsync).mockResolvedValue({ canceled: false, assets });
  expect(await filePicker.pickPicture({ isWhole: true })).toMatchObject({ uri: original.uri });
  await expect(filePicker.pickPicture()).rejects.toThrow('Unreadable');
  edit.mockRestore();
});
