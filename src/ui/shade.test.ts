import { colors } from '#/assets/colors';
import { hexIsDark, shade } from './shade';

test.each([
  [colors.BRAND_GREEN_DARK, true],
  ['285f3c', true],
  [colors.BACKGROUND_WARNING_MEDIUM, false],
  ['#9B9B9B', true],
  ['#9C9C9C', false],
  ['#000', false],
  ['#00zz00', false],
  ['', false],
  [undefined, false],
])('%p is dark: %p', (color, isDark) => {
  expect(hexIsDark(color)).toBe(isDark);
});

test.each([
  [colors.BRAND_GREEN_DARK, 0.6, '#a9bfb1'],
  [colors.BRAND_GREEN_DARK, 0.3, '#698f77'],
  [colors.MAIN_GREEN_300, -0.2, '#008948'],
  ['#FFFFFF', -0.5, '#808080'],
  ['#FFFFFF', -1, '#000000'],
  ['#0A0B0C', 0, '#0a0b0c'],
])('%s shaded by %d is %s', (color, factor, result) => {
  expect(shade(color, factor)).toBe(result);
});
