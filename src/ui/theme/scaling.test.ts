import type * as Scaling from './scaling';

const scalingIn = (width: number, height: number, safeHeight = height) => {
  let scaling!: typeof Scaling;
  jest.isolateModules(() => {
    jest.doMock('#/platform/windowSize', () => ({ windowSize: { width, height }, safeHeight }));
    scaling = jest.requireActual('./scaling');
  });
  return scaling;
};

test('sizes follow the window, half-way up when rounding', () => {
  const { scale, verticalScale, moderateScale, roundTwoDecimals } = scalingIn(360, 640);
  expect([scale(16), verticalScale(24), moderateScale(16), moderateScale(16, 1)]).toEqual([15.36, 22.59, 15.52, 15.36]);
  expect([roundTwoDecimals(0.125), roundTwoDecimals(-0.125)]).toEqual([0.13, -0.12]);
});

test('on a tablet sizes are those of a large phone', () => {
  expect([scalingIn(800, 1280).scale(75), scalingIn(480, 1000).scale(75)]).toEqual([96, 96]);
});

test.each([
  [360, 640, { wideDevice: true, isSmallScreenHeightBase: true, isSmallScreenHeight600: false }],
  [390, 844, { wideDevice: false, isSmallScreenHeightBase: false, isSmallScreenHeight600: false }],
  [312, 600, { wideDevice: false, isSmallScreenHeightBase: true, isSmallScreenHeight600: false }],
  [300, 599, { wideDevice: false, isSmallScreenHeightBase: true, isSmallScreenHeight600: true }],
])('a window of %i by %i', (width, height, flags) => {
  expect(scalingIn(width, height)).toMatchObject(flags);
});

test('a low phone is small when its bars leave too little of its window', () => {
  expect(scalingIn(360, 640, 568).isSmallScreenHeight600).toBe(true);
});

test('a picture keeps its proportions when one side is given', () => {
  const { getAspectRatioSize } = scalingIn(390, 844);
  expect(getAspectRatioSize([300, 200], [150])).toEqual([150, 100]);
  expect(getAspectRatioSize([300, 200], [0, 100])).toEqual([150, 100]);
  expect(getAspectRatioSize([300, 200], [])).toEqual([0, 0]);
});
