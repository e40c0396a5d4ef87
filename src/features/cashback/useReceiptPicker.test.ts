import { act, renderHook } from '@testing-library/react-native';
import * as navigation from '#/core/navigation/navigationService';
import { filePicker } from '#/platform/filePicker';
import { imageTools } from '#/platform/imageTools';
import { removePhoto } from '#/platform/removeDocument';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { useReceiptPicker } from './useReceiptPicker';

jest.mock('#/core/navigation/navigationService');
jest.mock('#/platform/removeDocument');

const LIMIT = 10.5 * 1024 * 1024;

function setUp() {
  const calls = { onFile: jest.fn(), onPicked: jest.fn() };
  const read = jest.spyOn(imageTools, 'toBase64').mockResolvedValue('text');
  const sendEvent = jest.spyOn(AnalyticsService, 'sendEvent').mockResolvedValue(null);
  const { result } = renderHook(() => useReceiptPicker({ ...calls, closesCamera: true }));
  return { ...calls, read, sendEvent, result };
}
const removed = () => jest.mocked(removePhoto).mock.calls.flat();
afterEach(() => {
  jest.restoreAllMocks();
  jest.mocked(removePhoto).mockClear();
});

test.each([
  ['chooseFromFiles', 'pickPdf'],
  ['chooseFromLibrary', 'pickPicture'],
] as const)('%s reads no file that is too large, and takes the next', async (choice, picker) => {
  const { result, read, onFile, onPicked, sendEvent } = setUp();
  const picking = jest.spyOn(filePicker, picker);
  const choose = () => act(async () => result.current[choice]());

  picking.mockResolvedValueOnce(null).mockRejectedValueOnce(new Error('No access'));
  await choose();
  await choose();
  expect(onPicked).not.toHaveBeenCalled();

  picking.mockResolvedValueOnce({ uri: 'file:///large', size: LIMIT });
  await choose();
  expect(result.current.isTooLarge).toBe(true);
  expect(read).not.toHaveBeenCalled();
  expect(sendEvent.mock.calls).toEqual([[ANALYTICS_EVENTS.CASHBACK_FILE_TOO_LARGE, { size: LIMIT }]]);

  read.mockRejectedValueOnce(new Error('Unreadable'));
  picking.mockResolvedValueOnce({ uri: 'file:///broken', size: 1 });
  await choose();
  expect(onPicked).toHaveBeenCalledTimes(1);

  picking.mockResolvedValueOnce({ uri: 'file:///small', size: LIMIT - 1 });
  await choose();
  expect(result.current.isTooLarge).toBe(false);
  expect(onFile.mock.calls).toMatchObject([[{ uri: 'file:///small', base64: 'text' }]]);
  expect(removed()).toEqual(['file:///large', 'file:///broken']);
});

test.each([
  [LIMIT - 1, 1],
  [LIMIT, 0],
])('of a camera photo of %d bytes %d is taken', (size, taken) => {
  const { result, onFile } = setUp();
  result.current.takePhoto();
  const { onNewPhoto } = jest.mocked(navigation.navigate).mock.lastCall![1] as { onNewPhoto: (photo: object) => void };
  act(() => onNewPhoto({ img: { uri: 'file:///photo', base64: Buffer.alloc(size).toString('base64') } }));
  expect(onFile).toHaveBeenCalledTimes(taken);
  expect(removed()).toEqual(taken ? [] : ['file:///photo']);
  expect(navigation.back).toHaveBeenCalled();
});
