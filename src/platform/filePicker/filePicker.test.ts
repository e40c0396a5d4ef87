import { launchImageLibraryAsync } from 'expo-image-picker';
import { Platform } from 'react-native';
import { imageTools } from '../imageTools';
import { removePhoto } from '../removeDocument';
import { filePicker } from './index';

jest.mock('expo-image-picker', () => ({ launchImageLibraryAsync: jest.fn() }));
jest.mock('../removeDocument');

const original = { uri: 'file:///original', mimeType: 'image/jpeg', width: 3024, height: 4032 };
const drawn = { path: 'file:///drawn', width: 2000, height: 2667 };

function setUp(picked = {}) {
  const launch = jest.mocked(launchImageLibraryAsync);
  launch.mockResolvedValue({ canceled: false, assets: [{ ...original, ...picked }] });
  jest.mocked(removePhoto).mockClear();
  return { launch, edit: jest.spyOn(imageTools, 'edit').mockResolvedValue(drawn) };
}

test.each([
  ['whole', 'ios', { isWhole: true }, false, 'drawn'],
  ['to crop', 'ios', {}, true, 'original'],
  // Android's own picker keeps the original's metadata, its place too.
  ['to crop as one likes', 'android', { isWhole: true }, true, 'drawn'],
  ['as it is', 'web', {}, true, 'drawn'],
] as const)('a picture %s comes from the library of %s', async (_, system, options, allowsEditing, given) => {
  jest.replaceProperty(Platform, 'OS', system);
  const { launch } = setUp();
  expect(await filePicker.pickPicture(options)).toMatchObject({ uri: `file:///${given}` });
  expect(launch).toHaveBeenLastCalledWith(expect.objectContaining({ allowsEditing }));
  expect(removePhoto).toHaveBeenCalledTimes(given === 'drawn' ? 1 : 0);
});

test('a panorama stays as high as a photo', async () => {
  const { edit } = setUp({ width: 12_000, height: 3000 });
  await filePicker.pickPicture({ isWhole: true });
  expect(edit).toHaveBeenLastCalledWith(original.uri, expect.objectContaining({ widest: 8000 }));
});

test('a PNG stays one, as it may be transparent, but for a receipt, which would grow', async () => {
  jest.replaceProperty(Platform, 'OS', 'web');
  const { edit } = setUp({ mimeType: 'image/png', fileName: 'me.png' });
  expect(await filePicker.pickPicture()).toMatchObject({ name: 'me.png', mimeType: 'image/png' });
  expect(edit).toHaveBeenLastCalledWith(original.uri, expect.objectContaining({ isPng: true }));
  await filePicker.pickPicture({ isWhole: true });
  expect(edit).toHaveBeenLastCalledWith(original.uri, expect.objectContaining({ isPng: false }));
});

test('a picture that can’t be drawn is not handed over, and leaves no file', async () => {
  setUp().edit.mockRejectedValue(new Error('Unreadable'));
  await expect(filePicker.pickPicture({ isWhole: true })).rejects.toThrow('Unreadable');
  expect(removePhoto).toHaveBeenCalledWith(original.uri);
});
