import { act, renderHook } from '@testing-library/react-native';
import * as navigation from '#/core/navigation/navigationService';
import en from '#/i18n/catalogs/en';
import { filePicker } from '#/platform/filePicker';
import { imageTools } from '#/platform/imageTools';
import { removePhoto } from '#/platform/removeDocument';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { makeStore } from '#test/makeStore';
import { inStore } from '#test/renderIn';
import { useReceiptPicker } from './useReceiptPicker';

jest.mock('#/core/navigation/navigationService');
jest.mock('#/platform/removeDocument');

const LIMIT = 10.5 * 1024 * 1024;

const textOf = (size: number) => Buffer.alloc(size).toString('base64');

function setUp() {
  const calls = { onFile: jest.fn(), onPicked: jest.fn() };
  const read = jest.spyOn(imageTools, 'toBase64').mockResolvedValue('text');
  const sendEvent = jest.spyOn(AnalyticsService, 'sendEvent').mockResolvedValue(null);
  const store = makeStore();
  const notices = () => store.getState().appNotification.notifications.map(({ message }) => message);
  const { result } = renderHook(() => useReceiptPicker({ ...calls, closesCamera: true }), inStore(store));
  return { ...calls, read, sendEvent, notices, result };
}
const removed = () => jest.mocked(removePhoto).mock.calls.flat();
afterEach(() => {
  jest.restoreAllMocks();
  jest.mocked(removePhoto).mockClear();
});

test.each([
  ['chooseFromFiles', 'pickPdf', 'is never read', { size: LIMIT }, 0, []],
  // It is the picker's new one: what the user has chosen may have been larger.
  ['chooseFromLibrary', 'pickPicture', 'is not taken', {}, 1, [en['app.camera.unreadable']]],
] as const)('%s: %s gives a file that is too large and %s, and the next', async (...given) => {
  const [choice, picker, , large, reads, told] = given;
  const { result, read, onFile, onPicked, sendEvent, notices } = setUp();
  const picking = jest.spyOn(filePicker, picker);
  const choose = () => act(async () => result.current[choice]());

  picking.mockResolvedValueOnce(null).mockRejectedValueOnce(new Error('Unreadable'));
  await choose();
  expect(notices()).toEqual([]);
  await choose();
  expect(notices()).toEqual(told);
  expect(onPicked).not.toHaveBeenCalled();

  read.mockResolvedValue(textOf(LIMIT));
  picking.mockResolvedValueOnce({ uri: 'file:///large', ...large });
  await choose();
  expect(result.current.isTooLarge).toBe(true);
  expect(read).toHaveBeenCalledTimes(reads);
  expect(sendEvent.mock.calls).toEqual([[ANALYTICS_EVENTS.CASHBACK_FILE_TOO_LARGE, { size: LIMIT }]]);

  read.mockRejectedValueOnce(new Error('Unreadable')).mockResolvedValue('text');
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
  act(() => onNewPhoto({ img: { uri: 'file:///photo', base64: textOf(size) } }));
  expect(onFile).toHaveBeenCalledTimes(taken);
  expect(removed()).toEqual(taken ? [] : ['file:///photo']);
  expect(navigation.back).toHaveBeenCalled();
});
