import { appWidthIn, fitPhone } from './fitPhone';

test.each([
  ['a phone', [390, 844], [390, 844], { width: 390, height: 844, scale: 1 }],
  ["a small phone under the browser's bars", [320, 460], [320, 460], { width: 395, height: 568, scale: 460 / 568 }],
  ['a computer', [1920, 1080], [1920, 1080], { width: 390, height: 844, scale: 1 }],
  ['a laptop', [1366, 650], [1366, 650], { width: 390, height: 650, scale: 1 }],
  ['a laptop at 200 %', [1366, 650], [683, 325], { width: 390, height: 568, scale: 325 / 568 }],
  ['a phone that was turned upright', [844, 340], [412, 824], { width: 390, height: 780, scale: 412 / 390 }],
] as const)('%s has the app at this size', (_window, [width, height], later, phone) => {
  expect(fitPhone({ width: later[0], height: later[1] }, appWidthIn({ width, height }))).toEqual(phone);
});
