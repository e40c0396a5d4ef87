// Follows NativeAnimatedNodesManager.kt, InterpolationAnimatedNode.kt, RCTNativeAnimatedNodesManager.mm
// Follows AccessibilityInfoModule.kt, RCTAccessibilityManager.mm
import type { PartContext } from '.';
import type { ViewNode } from './views';

type Tag = number;
type Config = { type: string; [field: string]: unknown };
type Part = { property: string; nodeTag?: Tag; value?: unknown };
type Props = Record<string, unknown>;
type Motion = { type: string; toValue?: number; frames?: number[]; iterations?: number };
type EndCallback = (result: { finished: boolean; value: number }) => void;

const FRAME_TIME = 1000 / 60;
/** How long a spring swings, more or less. */
const SPRING_TIME = 500;

const OPERATIONS: Record<string, (a: number, b: number) => number> = {
  addition: (a, b) => a + b,
  subtraction: (a, b) => a - b,
  multiplication: (a, b) => a * b,
  division: (a, b) => a / b,
};

/** What native code moves by itself. It rests where a movement began until that ends. */
export function createAnimations({ phone: { platform, motion }, clock, views, emit }: PartContext) {
  const nodes = new Map<Tag, Config>();
  const viewsOf = new Map<Tag, Set<Tag>>();
  const shown = new Map<Tag, string>();
  const running = new Map<number, { timer: number; end: (finished: boolean) => void }>();
  const heard = new Set<Tag>();
  const events: { view: Tag; name: string; path: string[]; node: Tag }[] = [];

  const input = (config: Config) => [config.input].flat().map((tag) => Number(valueOf(tag as Tag)));

  function interpolate({ inputRange, outputRange, extrapolateLeft, extrapolateRight, parent }: Config) {
    const [from, to] = [inputRange as number[], outputRange as (number | string)[]];
    const value = Number(valueOf(parent as Tag));
    const after = from.findIndex((edge, index) => index > 0 && value < edge);
    const end = after < 0 ? from.length - 1 : after;
    const [a, b] = [from[end - 1]!, from[end]!];
    let part = a === b ? 1 : (value - a) / (b - a);
    if ((part < 0 && extrapolateLeft === 'clamp') || (part > 1 && extrapolateRight === 'clamp')) {
      part = Math.min(Math.max(part, 0), 1);
    }
    const [low, high] = [to[end - 1]!, to[end]!];
    if (typeof low === 'number' && typeof high === 'number') return low + part * (high - low);
    return part < 0.5 ? low : high; // a colour, or an angle
  }

  function valueOf(tag: Tag): unknown {
    const config = nodes.get(tag);
    if (!config) return 0;
    const { type } = config;
    if (type === 'value') return Number(config.value) + Number(config.offset ?? 0);
    if (type === 'interpolation') return interpolate(config);
    if (type in OPERATIONS) return input(config).reduce(OPERATIONS[type]!);
    if (type === 'modulus') return input(config)[0]! % Number(config.modulus);
    if (type === 'diffclamp') return Math.min(Math.max(input(config)[0]!, Number(config.min)), Number(config.max));
    if (type === 'transform') {
      return (config.transforms as Part[]).map(({ property, nodeTag, value }) => ({
        [property]: nodeTag === undefined ? value : valueOf(nodeTag),
      }));
    }
    return 0;
  }
  function propsOf(tag: Tag): Props {
    const { props = {}, style = {} } = nodes.get(tag) as { props?: Record<string, Tag>; style?: Record<string, Tag> };
    const own = Object.entries({ ...props, ...style }).map(([name, from]) =>
      name === 'style' ? propsOf(from) : { [name]: valueOf(from) },
    );
    return Object.assign({}, ...own);
  }
  /** A view that nothing has moved is left as it is: React may have changed it meanwhile. */
  function showAll() {
    const looks = new Map<Tag, Props>();
    for (const [node, moved] of viewsOf) {
      for (const view of moved) looks.set(view, { ...looks.get(view), ...propsOf(node) });
    }
    for (const [view, props] of looks) {
      const look = JSON.stringify(props);
      if (shown.get(view) !== look) views.change(view, props);
      shown.set(view, look);
    }
    for (const tag of heard) emit('onAnimatedValueUpdate', { tag, value: valueOf(tag), offset: 0 });
  }
  function set(tag: Tag, fields: Partial<Config>) {
    Object.assign(nodes.get(tag) ?? {}, fields);
    showAll();
  }

  function startAnimatingNode(
    id: number,
    tag: Tag,
    { type, toValue, frames = [], iterations = 1 }: Motion,
    onEnd: EndCallback,
  ) {
    stopAnimation(id);
    if (iterations < 0) return; // it turns for good
    const duration = type === 'frames' ? frames.length * FRAME_TIME * iterations : SPRING_TIME;
    const end = (finished: boolean) => {
      running.delete(id);
      if (finished && toValue !== undefined) set(tag, { value: toValue });
      onEnd({ finished, value: Number(nodes.get(tag)?.value ?? 0) });
    };
    running.set(id, { timer: clock.add(() => end(true), duration), end });
  }
  function stopAnimation(id: number) {
    const motion = running.get(id);
    if (!motion) return;
    clock.cancel(motion.timer);
    motion.end(false);
  }

  const module = {
    createAnimatedNode: (tag: Tag, config: Config) => void nodes.set(tag, { ...config }),
    updateAnimatedNodeConfig: (tag: Tag, config: Config) => void nodes.set(tag, { ...config }),
    dropAnimatedNode: (tag: Tag) => void nodes.delete(tag),
    connectAnimatedNodes: (parent: Tag, child: Tag) => void Object.assign(nodes.get(child) ?? {}, { parent }),
    getValue: (tag: Tag, report: (value: number) => void) => report(Number(valueOf(tag))),
    startListeningToAnimatedNodeValue: (tag: Tag) => void heard.add(tag),
    stopListeningToAnimatedNodeValue: (tag: Tag) => void heard.delete(tag),
    startAnimatingNode,
    stopAnimation,
    setAnimatedNodeValue: (tag: Tag, value: number) => set(tag, { value }),
    setAnimatedNodeOffset: (tag: Tag, offset: number) => set(tag, { offset }),
    flattenAnimatedNodeOffset: (tag: Tag) => set(tag, { value: valueOf(tag), offset: 0 }),
    extractAnimatedNodeOffset: (tag: Tag) => set(tag, { value: 0, offset: valueOf(tag) }),
    connectAnimatedNodeToView(node: Tag, view: Tag) {
      if (!viewsOf.has(node)) viewsOf.set(node, new Set());
      viewsOf.get(node)!.add(view);
      shown.delete(view);
      views.change(view, propsOf(node));
    },
    disconnectAnimatedNodeFromView: (node: Tag, view: Tag) => void viewsOf.get(node)?.delete(view),
    addAnimatedEventToView(view: Tag, name: string, mapping: { nativeEventPath: string[]; animatedValueTag: Tag }) {
      events.push({ view, name, path: mapping.nativeEventPath, node: mapping.animatedValueTag });
    },
    removeAnimatedEventFromView(view: Tag, name: string, node: Tag) {
      const index = events.findIndex((each) => each.view === view && each.name === name && each.node === node);
      if (index >= 0) events.splice(index, 1);
    },
  };

  const tellReduced = (report: (isReduced: boolean) => void) => report(motion.isReduced);

  return {
    modules: {
      NativeAnimatedModule: module,
      NativeAnimatedTurboModule: module,
      AccessibilityInfo: { isReduceMotionEnabled: tellReduced },
      AccessibilityManager: { getCurrentReduceMotionState: tellReduced },
    },
    /** An event of a view, as `onScroll`, may move others. */
    onEvent({ tag }: ViewNode, name: string, payload: object) {
      for (const event of events.filter((each) => each.view === tag && each.name === name)) {
        const value = event.path.reduce<unknown>((from, field) => (from as Props | undefined)?.[field], payload);
        if (typeof value === 'number') set(event.node, { value });
      }
    },
    /** The user asks the system for less motion, or for all of it again. */
    setReducedMotion(isReduced = true) {
      motion.isReduced = isReduced;
      emit(platform === 'ios' ? 'reduceMotionChanged' : 'reduceMotionDidChange', isReduced);
    },
    /** Whether anything is on its way. */
    isMoving: () => running.size > 0,
  };
}
