// Follows GestureHandlerOrchestrator.kt, PanGestureHandler.kt, TapGestureHandler.kt, JSResponderHandler.kt
// Follows RNPanHandler.m, RNTapHandler.m, NativeViewGestureHandler.kt, RNGestureHandlerRootHelper.kt
import type { PartContext } from '.';
import type { Box } from '../layout/layOut';
import { SCROLLS, slopOf, type Point, type Slop } from '../layout/screen';
import { withParents } from '../layout/touch';
import type { ViewNode } from './views';

type Limits = Partial<Record<`${'active' | 'fail'}Offset${'X' | 'Y'}${'Start' | 'End'}` | 'minDist', number>>;
type Config = Limits & { enabled?: boolean; hitSlop?: Slop; simultaneousHandlers?: number[] };
type Handler = { tag: number; kind: string; config: Config; view: number; receiver: number };

const [UNDETERMINED, FAILED, BEGAN, CANCELLED, ACTIVE, END] = [0, 1, 2, 3, 4, 5];

/** Who is told: animations that run by themselves, or JavaScript. */
const [WORKLET, ANIMATED_EVENT] = [1, 2];

/** In points: how far a finger has moved when it no longer rests. */
const SLOP = { ios: 10, android: 8 };

const minus = (a: Point, b: Point): Point => ({ x: a.x - b.x, y: a.y - b.y });
const isTap = ({ kind }: Handler) => kind === 'TapGestureHandler';

const isBeyond = (config: Config, kind: 'active' | 'fail', { x, y }: Point) =>
  x < (config[`${kind}OffsetXStart`] ?? -Infinity) ||
  x > (config[`${kind}OffsetXEnd`] ?? Infinity) ||
  y < (config[`${kind}OffsetYStart`] ?? -Infinity) ||
  y > (config[`${kind}OffsetYEnd`] ?? Infinity);

/** The gestures' package: who gets a finger, by what each handler has been configured to. */
export function createGestures({ phone: { platform }, views, clock, emit }: PartContext) {
  const handlers = new Map<number, Handler>();
  /** A view of React's has the finger, and native code is to leave it there. */
  let isKept = false;

  /** Those of a view that wait for a finger to move, or to be lifted. */
  const handlersOf = (tag: number) =>
    [...handlers.values()].filter(
      ({ kind, view, config }) => view === tag && config.enabled !== false && /^(Pan|Tap)/.test(kind),
    );

  function send({ view, receiver }: Handler, name: string, payload: object) {
    if (receiver !== WORKLET && !(receiver === ANIMATED_EVENT && name === 'onGestureHandlerEvent')) {
      return emit(name, payload);
    }
    const node = views.screen().boxOf(view)?.view;
    if (node) views.tellParts(node, name, payload);
  }

  /** A handler may listen to a part of its view only, as to its edge. */
  function isWithin({ view, config: { hitSlop } }: Handler, { x, y }: Point) {
    const box = views.screen().boxOf(view);
    if (!box) return false;
    const { top, right, bottom, left } = slopOf(hitSlop);
    const bounds = views.screen().boundsOf(box);
    const [fromX, fromY] = [x - bounds.x, y - bounds.y];
    return fromX >= -left && fromX < bounds.width + right && fromY >= -top && fromY < bounds.height + bottom;
  }

  function wantsToBegin({ config }: Handler, way: Point) {
    const isPicky = Object.keys(config).some((name) => /^(activeOffset|minDist)/.test(name));
    const least = config.minDist ?? (isPicky ? Infinity : SLOP[platform]);
    return isBeyond(config, 'active', way) || Math.hypot(way.x, way.y) >= least;
  }

  const areAlongside = (one: Handler, other: Handler) =>
    Boolean(
      one.config.simultaneousHandlers?.includes(other.tag) || other.config.simultaneousHandlers?.includes(one.tag),
    );

  /** Whether a list scrolls while these have the finger, as one in a sheet does. */
  function scrollsBeside(active: Handler[], { view: { tag } }: Box) {
    const own = [...handlers.values()].find(({ kind, view }) => kind === 'NativeViewGestureHandler' && view === tag);
    return active.every((handler) => own && areAlongside(own, handler));
  }

  /** Puts a finger on the screen. */
  function touch(start: Point) {
    const touched = views.screen().at(start);
    if (!touched) throw new Error('There is nothing to touch');
    const around = withParents(touched);
    let waiting = around.flatMap(({ view }) => handlersOf(view.tag)).filter((handler) => isWithin(handler, start));
    const active = new Map<Handler, Point>();
    let place = start;
    let time = clock.now();
    let velocity = { x: 0, y: 0 };
    let scrolling: { view: ViewNode; from: Point; offset: Point } | undefined;
    let isTaken = false;
    isKept = false;

    function payloadOf(handler: Handler, state: number, oldState?: number) {
      const origin = active.get(handler) ?? place;
      const way = minus(place, origin);
      return {
        ...{ handlerTag: handler.tag, state, numberOfPointers: 1, pointerType: 0 },
        ...(oldState !== undefined && { oldState }),
        ...{ x: place.x, y: place.y, absoluteX: place.x, absoluteY: place.y },
        ...{ translationX: way.x, translationY: way.y, velocityX: velocity.x, velocityY: velocity.y },
      };
    }
    const change = (handler: Handler, state: number, oldState: number) =>
      send(handler, 'onGestureHandlerStateChange', payloadOf(handler, state, oldState));

    function tellView(event: string, isDown = true) {
      const from = views.boundsOf(touched!.view);
      const finger = {
        ...{ identifier: 1, target: touched!.view.tag, timestamp: clock.now(), force: 0 },
        ...{ pageX: place.x, pageY: place.y, locationX: place.x - from.x, locationY: place.y - from.y },
      };
      views.tell(touched!.view, event, { ...finger, touches: isDown ? [finger] : [], changedTouches: [finger] });
    }
    /** What JavaScript does with the finger ends as soon as native code has use for it. */
    function take() {
      if (!isTaken) tellView('topTouchCancel', false);
      isTaken = true;
    }

    function begin(handler: Handler) {
      for (const other of waiting) if (other !== handler && !areAlongside(other, handler)) change(other, FAILED, BEGAN);
      waiting = waiting.filter((other) => other !== handler && areAlongside(other, handler));
      take();
      active.set(handler, place);
      change(handler, ACTIVE, BEGAN);
    }

    /** A list takes the finger that goes its way: on an iPhone above all, on Android besides. */
    function scroll() {
      const way = minus(start, place);
      const [across, along] = [Math.abs(way.x), Math.abs(way.y)];
      const isWay = (one: number, other: number) => one >= SLOP[platform] && (platform === 'android' || one > other);
      if (!scrolling) {
        const list = around.find((box) => {
          if (!SCROLLS.test(box.view.viewName) || !scrollsBeside([...active.keys()], box)) return false;
          const { width, height } = views.screen().contentOf(box);
          return (
            (width > box.frame.width && isWay(across, along)) || (height > box.frame.height && isWay(along, across))
          );
        });
        if (!list) return;
        take();
        for (const handler of waiting.splice(0)) change(handler, FAILED, BEGAN);
        scrolling = { view: list.view, from: place, offset: views.screen().offsetOf(list) };
        views.tellScroll(list.view, 'topScrollBeginDrag');
      }
      if (!scrolling) return;
      const { view, from, offset } = scrolling;
      const moved = minus(from, place);
      views.scroll(view, { x: offset.x + moved.x, y: offset.y + moved.y });
    }

    tellView('topTouchStart');
    for (const handler of waiting) change(handler, BEGAN, UNDETERMINED);

    return {
      moveTo(next: Point) {
        const way = minus(next, place);
        const seconds = Math.max(clock.now() - time, 1) / 1000;
        velocity = { x: way.x / seconds, y: way.y / seconds };
        place = next;
        time = clock.now();
        if (isKept) for (const handler of waiting.splice(0)) change(handler, CANCELLED, BEGAN);
        for (const handler of [...waiting]) {
          if (!waiting.includes(handler)) continue;
          if (isBeyond(handler.config, 'fail', minus(place, start)) || (isTap(handler) && !isWithin(handler, place))) {
            waiting = waiting.filter((other) => other !== handler);
            change(handler, FAILED, BEGAN);
          } else if (!isTap(handler) && wantsToBegin(handler, minus(place, start))) begin(handler);
        }
        for (const handler of active.keys()) send(handler, 'onGestureHandlerEvent', payloadOf(handler, ACTIVE));
        if (!isKept) scroll();
        if (!isTaken) tellView('topTouchMove');
      },
      lift() {
        if (isKept) for (const handler of waiting.splice(0)) change(handler, CANCELLED, BEGAN);
        const tap = waiting.find(isTap);
        if (tap) begin(tap);
        for (const handler of waiting) change(handler, FAILED, BEGAN);
        for (const handler of active.keys()) change(handler, END, ACTIVE);
        if (scrolling) {
          views.tellScroll(scrolling.view, 'topScrollEndDrag');
          views.tellScroll(scrolling.view, 'topMomentumScrollEnd');
        }
        if (!isTaken) tellView('topTouchEnd', false);
      },
    };
  }

  return {
    modules: {
      RNGestureHandlerModule: {
        createGestureHandler: (kind: string, tag: number, config: Config) =>
          void handlers.set(tag, { tag, kind, config, view: 0, receiver: 0 }),
        updateGestureHandler: (tag: number, config: Config) => void Object.assign(handlers.get(tag) ?? {}, { config }),
        attachGestureHandler: (tag: number, view: number, receiver: number) =>
          void Object.assign(handlers.get(tag) ?? {}, { view, receiver }),
        dropGestureHandler: (tag: number) => void handlers.delete(tag),
      },
      nativeFabricUIManager: {
        setIsJSResponder(_: ViewNode, isResponder: boolean, isBlocking: boolean) {
          if (platform === 'android') isKept = isResponder && isBlocking;
        },
      },
    },
    touch,
    /** Whether the package listens for taps on a view. */
    hasTap: (view: number) => handlersOf(view).some(isTap),
  };
}
