import { Rect } from './Rect';

test('one number is an inset, two are a size, four are the sides', () => {
  expect(new Rect(10)).toEqual({ top: 10, bottom: 10, left: 10, right: 10 });
  expect(new Rect(300, 600).shrink(16, 16).getArea()).toBe(284 * 584);
  expect(new Rect(1, 2, 3, 4)).toEqual({ top: 1, bottom: 2, left: 3, right: 4 });
});

test('measures the free strips around a control', () => {
  expect(new Rect(360, 640).getSpaceAroundRect(new Rect(100, 40), { x: 20, y: 500 })).toEqual({
    top: new Rect(360, 500),
    left: new Rect(640, 20),
    bottom: new Rect(360, 100),
    right: new Rect(640, 240),
  });
});
