import type { SIDES } from '../limits';

type Side = (typeof SIDES)[keyof typeof SIDES];

export type RectCoords = { x: number; y: number };

/** Four sides. Made of two numbers it is a size: its width stands in top and bottom, its height in left and right. */
export class Rect implements Record<Side, number> {
  top: number;
  bottom: number;
  left: number;
  right: number;

  constructor(all: number);
  constructor(width: number, height: number);
  constructor(top: number, bottom: number, left: number, right: number);
  constructor(...sides: number[]) {
    const [first, second = first] = sides;
    const [top, bottom, left, right] = sides.length === 4 ? sides : [first, first, second, second];
    this.top = top!;
    this.bottom = bottom!;
    this.left = left!;
    this.right = right!;
  }

  /** Changes this rectangle and gives it back. */
  shrink(width: number, height: number): this {
    this.top -= width;
    this.bottom -= width;
    this.left -= height;
    this.right -= height;
    return this;
  }

  getArea(): number {
    return this.top * this.left;
  }

  /** The free strips around a box of size `inner` whose corner lies at the point: each its length and its depth. */
  getSpaceAroundRect(inner: Rect, { x, y }: RectCoords): Record<Side, Rect> {
    const { top: width, left: height } = this;
    return {
      top: new Rect(width, y),
      left: new Rect(height, x),
      bottom: new Rect(width, height - (y + inner.left)),
      right: new Rect(height, width - (x + inner.top)),
    };
  }
}
