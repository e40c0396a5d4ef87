import { imageTools } from '#/platform/imageTools';
import { imageToBase64 } from './imageToBase64';

test.each<[string, boolean, string?]>([
  ['blob:https://example.com/1', true, 'Receipt #4.pdf'],
  ['blob:https://example.com/2', false, 'june.jpg'],
  ['file:///receipts/june.pdf', true],
  ['file:///receipts/JUNE.PDF', true],
  ['https://example.com/june.pdf?token=a.b#page', true],
  ['file:///receipts/june.pdf.jpg', false],
  ['file:///my.pdf/june.jpg', false],
  ['https://example.com/june.jpg?next=june.pdf', false],
])('%s is read as a PDF: %p', async (...[uri, isPdf, name]) => {
  jest.spyOn(imageTools, 'toBase64').mockResolvedValue('content');
  const expected = isPdf ? { size: 9, isPdf } : { width: 256, height: 205 };
  expect(await imageToBase64({ uri, name, size: 9 })).toEqual({ uri, base64: 'content', ...expected });
});
