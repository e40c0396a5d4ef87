// Follows TouchTargetHelper.kt, RCTViewComponentView.mm
import type { ViewNode } from '../native/views';
import { formsStackingContext, formsView } from './flattening';
import type { Box, Frame, LayOut, ScreenSize } from './layOut';

export type Point = { x: number; y: number };
/** As in CSS: a, b, c, d, and the way right and down. */
export type Matrix = [number, number, number, number, number, number];

/** A view that native code makes, with where it lies on the screen. */
export type Placed = {
  box: Box;
  matrix: Matrix;
  inner: Placed[];
  /** What its parents leave to see of it. */
  clip: Frame;
};

export const SCROLLS = /ScrollView$/;

export const multiply = ([a, b, c, d, e, f]: Matrix, [A, B, C, D, E, F]: Matrix): Matrix => [
  a * A + c * B,
  b * A + d * B,
  a * C + c * D,
  b * C + d * D,
  a * E + c * F + e,
  b * E + d * F + f,
];
export function inverse([a, b, c, d, e, f]: Matrix): Matrix {
  const area = a * d - b * c || 1;
  return [d / area, -b / area, -c / area, a / area, (c * f - d * e) / area, (b * e - a * f) / area];
}
const moved = (x: number, y: number): Matrix => [1, 0, 0, 1, x, y];

const lengthOf = (value: unknown, whole: number) =>
  typeof value === 'string' && value.endsWith('%') ? (parseFloat(value) / 100) * whole : Number(value);
const angleOf = (value: unknown) =>
  typeof value === 'string' && value.endsWith('deg') ? (parseFloat(value) * Math.PI) / 180 : parseFloat(String(value));

function step(name: string, value: unknown, { width, height }: Frame): Matrix {
  const number = Number(value);
  if (name === 'translateX') return moved(lengthOf(value, width), 0);
  if (name === 'translateY') return moved(0, lengthOf(value, height));
  if (name === 'translate')
    return moved(lengthOf((value as unknown[])[0], width), lengthOf((value as unknown[])[1], height));
  if (name === 'scale') return [number, 0, 0, number, 0, 0];
  if (name === 'scaleX') return [number, 0, 0, 1, 0, 0];
  if (name === 'scaleY') return [1, 0, 0, number, 0, 0];
  if (name === 'rotate' || name === 'rotateZ') {
    const angle = angleOf(value);
    return [Math.cos(angle), Math.sin(angle), -Math.sin(angle), Math.cos(angle), 0, 0];
  }
  if (name === 'matrix') {
    const m = value as number[];
    return [m[0]!, m[1]!, m[4]!, m[5]!, m[12]!, m[13]!];
  }
  return moved(0, 0);
}

function transformOf({ view: { props }, frame }: Box): Matrix | undefined {
  const steps = props.transform as Record<string, unknown>[] | undefined;
  if (!Array.isArray(steps) || !steps.length) return undefined;
  const all = typeof steps[0] === 'number' ? [{ matrix: steps }] : steps;
  const [x, y] = (props.transformOrigin as unknown[] | undefined) ?? ['50%', '50%'];
  const origin = [lengthOf(x, frame.width), lengthOf(y, frame.height)] as const;
  const change = all.flatMap(Object.entries).map(([name, value]) => step(name, value, frame));
  return [moved(...origin), ...change, moved(-origin[0], -origin[1])].reduce(multiply);
}

/** The upright box around a frame on the screen. */
export function boundsOf([a, b, c, d, e, f]: Matrix, { width, height }: Pick<Frame, 'width' | 'height'>): Frame {
  const corners = [
    [0, 0],
    [width, 0],
    [0, height],
    [width, height],
  ] as const;
  const xs = corners.map(([x, y]) => a * x + c * y + e);
  const ys = corners.map(([x, y]) => b * x + d * y + f);
  const [x, y] = [Math.min(...xs), Math.min(...ys)];
  return { x, y, width: Math.max(...xs) - x, height: Math.max(...ys) - y };
}

export function overlap(a: Frame, b: Frame): Frame {
  const [x, y] = [Math.max(a.x, b.x), Math.max(a.y, b.y)];
  const width = Math.min(a.x + a.width, b.x + b.width) - x;
  const height = Math.min(a.y + a.height, b.y + b.height) - y;
  return { x, y, width: Math.max(width, 0), height: Math.max(height, 0) };
}

function toLocal(matrix: Matrix, { x, y }: Point): Point {
  const [, , , , left, top] = multiply(inverse(matrix), moved(x, y));
  return { x: left, y: top };
}

/** What the system doesn't show: React Native's own way, and that of the screens' package. */
const isGone = ({ view: { viewName, props } }: Box) =>
  props.display === 'none' || (viewName === 'RNSScreen' && props.activityState === 0);

/** Whether a user can see a view, as far as the views around it say. */
export const isShown = (box: Box): boolean =>
  !isGone(box) && box.view.props.opacity !== 0 && (!box.parent || isShown(box.parent));

export const clips = ({ view: { viewName, props } }: Box) =>
  props.overflow === 'hidden' || props.overflow === 'scroll' || SCROLLS.test(viewName);

export type Slop = number | Partial<Record<'top' | 'right' | 'bottom' | 'left', number>> | null;

/** How far around a view a finger still counts. */
export function slopOf(slop?: Slop) {
  const all = typeof slop === 'number' ? slop : 0;
  return { top: all, right: all, bottom: all, left: all, ...(typeof slop === 'object' && slop) };
}

/** What is laid out, as native code then draws it and looks for what a finger has touched. */
export function createScreen(size: ScreenSize, layOut: LayOut) {
  const { platform } = size;
  /** How far each is scrolled. */
  const offsets = new Map<number, Point>();
  let boxes = new Map<number, Box>();
  let root: Box | undefined;
  let top: Placed | undefined;

  function change(views: ViewNode[]) {
    root = layOut(views);
    top = undefined;
    boxes = new Map();
    const note = (box: Box) => {
      boxes.set(box.view.tag, box);
      box.children.forEach(note);
    };
    note(root);
  }
  const offsetOf = (box?: Box) => (box && offsets.get(box.view.tag)) ?? { x: 0, y: 0 };

  /** The native views within one: those that have no look of their own hand theirs on. */
  function place(box: Box, matrix: Matrix, clip: Frame): Placed {
    const found: (Placed & { order: number })[] = [];
    const own: Placed = { box, matrix, clip, inner: found };
    const inside = clips(box) ? overlap(clip, boundsOf(matrix, box.frame)) : clip;

    function collect(parent: Box, at: Matrix) {
      const offset = offsetOf(parent);
      for (const child of parent.children) {
        if (isGone(child)) continue;
        let to = multiply(at, moved(child.frame.x - offset.x, child.frame.y - offset.y));
        const transform = transformOf(child);
        if (transform) to = multiply(to, transform);
        const order = Number(child.view.props.zIndex ?? 0);
        if (formsStackingContext(child.view, platform)) found.push({ ...place(child, to, inside), order });
        else {
          if (formsView(child.view, platform)) found.push({ box: child, matrix: to, clip: inside, inner: [], order });
          collect(child, to);
        }
      }
    }
    collect(box, matrix);
    found.sort((a, b) => a.order - b.order);
    return own;
  }
  function drawn(): Placed {
    const window = { x: 0, y: 0, width: size.width, height: size.height };
    top ??= place(root!, moved(0, 0), window);
    return top;
  }

  function hit(placed: Placed, point: Point): Placed | undefined {
    const { box, inner, matrix } = placed;
    const { pointerEvents, hitSlop, opacity } = box.view.props as {
      pointerEvents?: string;
      hitSlop?: Slop;
      opacity?: number;
    };
    if (pointerEvents === 'none' || (platform === 'ios' && opacity !== undefined && opacity !== null && opacity < 0.01))
      return undefined;
    const { x, y } = toLocal(matrix, point);
    const { width, height } = box.frame;
    const isInside = x >= 0 && y >= 0 && x < width && y < height;
    if (clips(box) && !isInside) return undefined;
    if (pointerEvents !== 'box-only') {
      for (const child of [...inner].reverse()) {
        const found = hit(child, point);
        if (found) return found;
      }
    }
    if (pointerEvents === 'box-none') return undefined;
    const { top, right, bottom, left } = slopOf(hitSlop);
    return x >= -left && y >= -top && x < width + right && y < height + bottom ? placed : undefined;
  }

  /** Where a view lies on the screen, also one that native code doesn't make. */
  function matrixOf(box: Box): Matrix {
    if (!box.parent) return moved(0, 0);
    const offset = offsetOf(box.parent);
    const own = multiply(matrixOf(box.parent), moved(box.frame.x - offset.x, box.frame.y - offset.y));
    const transform = transformOf(box);
    return transform ? multiply(own, transform) : own;
  }

  return {
    size,
    /** What the keyboard takes of its height. */
    keyboardHeight: 0,
    /** What the keyboard leaves to see. */
    room(): Frame {
      return { x: 0, y: 0, width: size.width, height: size.height - this.keyboardHeight };
    },
    change,
    boxes: () => [...boxes.values()],
    boxOf: (tag: number) => boxes.get(tag),
    /** The upright box around a view on the screen. */
    boundsOf: (box: Box) => boundsOf(matrixOf(box), box.frame),
    drawn,
    /** What a finger at this place touches. */
    at: (point: Point) => hit(drawn(), point)?.box,
    offsetOf,
    /** The size of what a view scrolls. */
    contentOf: ({ children, frame }: Box) => ({
      width: Math.max(frame.width, ...children.map((child) => child.frame.x + child.frame.width)),
      height: Math.max(frame.height, ...children.map((child) => child.frame.y + child.frame.height)),
    }),
    scroll(box: Box, { x, y }: Point) {
      const content = this.contentOf(box);
      const most = { x: content.width - box.frame.width, y: content.height - box.frame.height };
      offsets.set(box.view.tag, { x: Math.min(Math.max(x, 0), most.x), y: Math.min(Math.max(y, 0), most.y) });
      top = undefined;
    },
  };
}

export type Screen = ReturnType<typeof createScreen>;
