// Follows UIManagerBinding.cpp, DOM.cpp, LayoutableShadowNode.cpp
import type { Part, PartContext } from '.';
import type { Box } from '../layout/layOut';
import type { Point } from '../layout/screen';
import { withParents } from '../layout/touch';
import { findFieldMismatch } from './misfit';

type Props = Record<string, unknown>;

/** A view that React has made. */
export type ViewNode = {
  tag: number;
  viewName: string;
  props: Props;
  children: ViewNode[];
  /** What React knows it by. */
  instanceHandle: object;
};

/** How long React takes at least to change what is shown, in milliseconds. */
const DRAWING = 20;

const RAW_TEXT = 'RCTRawText';

/** From back to front. */
export function withInner(views: ViewNode[], found: ViewNode[] = []): ViewNode[] {
  for (const view of views) {
    found.push(view);
    withInner(view.children, found);
  }
  return found;
}

/** On a phone a node is an empty object, whose content only native code sees. */
function makeNode(content: ViewNode) {
  const hidden = Object.entries(content).map(([name, value]) => [name, { value }]);
  return Object.defineProperties({}, Object.fromEntries(hidden)) as ViewNode;
}

/** What only changes a view's look, and the place of none. */
const LOOK = /^(transform|opacity|\w*[cC]olor)$/;

type Report = (...box: number[]) => void;

const isHidden = ({ view }: Box) => view.props.display === 'none';

/** Keeps the views that React makes, and tells React what happens to them. */
export function createViews({ packages, screen, parts, clock, reportFault }: PartContext) {
  const roots = new Map<number, ViewNode[]>();
  /** What native code has changed since React made them. */
  const changes = new Map<number, Props>();
  /** What React knows of a view's place and content. */
  const told = new Map<string, string>();
  let all: ViewNode[] | undefined;
  let isStale = true;
  let isDue = false;
  let hear: (instance: object, event: string, payload: object) => void = () => undefined;

  function tellParts(view: ViewNode, event: string, payload: object) {
    for (const { onEvent } of parts) onEvent?.(view, event, payload);
  }
  function tell(view: ViewNode, event: string, payload: object) {
    tellParts(view, event.replace('top', 'on'), payload);
    hear(view.instanceHandle, event, { target: view.tag, ...payload });
  }

  function check(viewName: string, props: Props) {
    const spec = packages.views[viewName] ?? packages.views[viewName.replace('RCT', '')];
    // A property that is taken away comes as null.
    const given = spec?.props.filter(({ name }) => name in props && props[name] !== null) ?? [];
    const complaint = findFieldMismatch(given, props, {}, viewName);
    if (complaint) reportFault(complaint);
  }
  /** React gives null for the properties of a hidden view without a style. */
  function clone(node: ViewNode, children = node.children, given: Props | null = null) {
    const { tag, viewName, instanceHandle } = node;
    const props = given ?? {};
    check(viewName, props);
    // An animation shows and hides a stack's screens, until React says otherwise.
    if ('activityState' in props && changes.has(tag)) {
      const { activityState: _, ...rest } = changes.get(tag)!;
      changes.set(tag, rest);
    }
    return makeNode({ tag, viewName, instanceHandle, children: [...children], props: { ...node.props, ...props } });
  }

  const lastShown = new WeakMap<ViewNode, { change?: Props; view: ViewNode }>();
  /** A view as native code shows it: the same object as before, if nothing in it has changed. */
  function shown(view: ViewNode): ViewNode {
    const { tag, viewName, instanceHandle, props } = view;
    const change = changes.get(tag);
    const children = view.children.map(shown);
    const hasThem = (other: ViewNode) => children.every((child, index) => child === other.children[index]);
    if (!change && hasThem(view)) return view;
    const last = lastShown.get(view);
    if (last && last.change === change && hasThem(last.view)) return last.view;
    const next = { tag, viewName, instanceHandle, props: { ...props, ...change }, children };
    lastShown.set(view, { change, view: next });
    return next;
  }
  function laidOut() {
    if (isStale) screen.change([...roots.values()].flat().map(shown));
    isStale = false;
    return screen;
  }
  const boxOf = ({ tag }: ViewNode) => laidOut().boxOf(tag);

  function tellOnce(view: ViewNode, event: string, payload: object) {
    const [key, content] = [`${view.tag} ${event}`, JSON.stringify(payload)];
    if (told.get(key) === content) return;
    told.set(key, content);
    tell(view, event, payload);
  }
  /** Tells React what has become of its views. */
  function settle() {
    isDue = false;
    const { boxes, offsetOf, size } = laidOut();
    for (const box of boxes()) {
      const { view, frame } = box;
      const offset = offsetOf(box);
      if (offset.x || offset.y) scroll(view, offset); // there may be less to scroll than before
      const { onLayout, source } = view.props;
      if (onLayout) tellOnce(view, 'topLayout', { layout: frame });
      if (view.viewName === 'RNCSafeAreaProvider') tellOnce(view, 'topInsetsChange', { insets: size.insets, frame });
      if (view.viewName === 'RCTImageView') {
        const [picture] = [source].flat() as { uri?: string }[];
        if (!picture?.uri) continue;
        tellOnce(view, 'topLoad', { source: { uri: picture.uri, width: frame.width, height: frame.height } });
        tellOnce(view, 'topLoadEnd', { uri: picture.uri });
      }
    }
  }
  function settleSoon() {
    isStale = true;
    if (!isDue) clock.add(settle);
    isDue = true;
  }

  /** Tells how far a view is scrolled, as each event of its scrolling does. */
  function tellScroll(view: ViewNode, event: string) {
    const box = boxOf(view);
    if (!box) return;
    const { width, height } = box.frame;
    tell(view, event, {
      contentOffset: screen.offsetOf(box),
      contentSize: screen.contentOf(box),
      layoutMeasurement: { width, height },
      contentInset: { top: 0, right: 0, bottom: 0, left: 0 },
      zoomScale: 1,
      responderIgnoreScroll: true,
    });
  }
  /** Moves what a view scrolls, as far as there is any. */
  function scroll(view: ViewNode, to: Point) {
    const box = boxOf(view);
    if (!box) return;
    const before = screen.offsetOf(box);
    screen.scroll(box, to);
    const now = screen.offsetOf(box);
    if (now.x !== before.x || now.y !== before.y) tellScroll(view, 'topScroll');
  }
  const commands: Part['commands'] = {
    scrollTo: (view, x: number, y: number) => scroll(view, { x, y }),
    scrollToEnd: (view) => scroll(view, { x: view.props.horizontal ? Infinity : 0, y: Infinity }),
  };

  const boundsOf = (view: ViewNode) => {
    const box = boxOf(view);
    return box ? laidOut().boundsOf(box) : { x: 0, y: 0, width: 0, height: 0 };
  };
  const manager = {
    unstable_DefaultEventPriority: 0,
    unstable_DiscreteEventPriority: 1,
    unstable_ContinuousEventPriority: 2,
    unstable_IdleEventPriority: 3,
    unstable_getCurrentEventPriority: () => 0,
    createNode(tag: number, viewName: string, _root: number, props: Props, instanceHandle: object) {
      check(viewName, props);
      const view = makeNode({ tag, viewName, props: { ...props }, instanceHandle, children: [] });
      for (const { onCreate } of parts) onCreate?.(view);
      return view;
    },
    cloneNode: (node: ViewNode) => clone(node),
    cloneNodeWithNewChildren: (node: ViewNode, children: ViewNode[] = []) => clone(node, children),
    cloneNodeWithNewProps: (node: ViewNode, props: Props) => clone(node, undefined, props),
    cloneNodeWithNewChildrenAndProps: (node: ViewNode, ...given: [ViewNode[], Props] | [Props]) =>
      given.length === 2 ? clone(node, ...given) : clone(node, [], given[0]),
    appendChild(parent: ViewNode, child: ViewNode) {
      if (child.viewName === RAW_TEXT && !/Text/.test(parent.viewName)) {
        reportFault(`The text "${child.props.text}" stands in a ${parent.viewName}, which is no text`);
      }
      parent.children.push(child);
    },
    createChildSet: () => [],
    appendChildToSet: (set: ViewNode[], child: ViewNode) => void set.push(child),
    completeRoot(root: number, children: ViewNode[]) {
      roots.set(root, children);
      all = undefined;
      clock.spend(DRAWING);
      settleSoon();
      for (const { onMount } of parts) if (onMount) clock.add(onMount);
    },
    registerEventHandler: (listener: typeof hear) => void (hear = listener),
    dispatchCommand(view: ViewNode, name: string, args: never[] = []) {
      for (const { commands } of parts) commands?.[name]?.(view, ...args);
    },
    measure(view: ViewNode, report: Report) {
      const { x, y, width, height } = boundsOf(view);
      const own = boxOf(view)?.frame ?? { x: 0, y: 0 };
      report(own.x, own.y, width, height, x, y);
    },
    measureInWindow(view: ViewNode, report: Report) {
      const { x, y, width, height } = boundsOf(view);
      report(x, y, width, height);
    },
    /** However far anything is scrolled or moved. */
    measureLayout(view: ViewNode, outer: ViewNode, fail: () => void, report: Report) {
      const box = boxOf(view);
      const around = box ? withParents(box) : [];
      const end = around.findIndex((each) => each.view.tag === outer.tag);
      if (!box || end < 0 || around.slice(0, end + 1).some(isHidden)) return fail();
      const wayTo = (side: 'x' | 'y') => around.slice(0, end).reduce((way, { frame }) => way + frame[side], 0);
      report(wayTo('x'), wayTo('y'), box.frame.width, box.frame.height);
    },
    getBoundingClientRect(view: ViewNode) {
      const { x, y, width, height } = boundsOf(view);
      return [x, y, width, height];
    },
  };
  return {
    modules: { nativeFabricUIManager: manager },
    commands,
    manager,
    tell,
    /** Tells native code alone. */
    tellParts,
    tellScroll,
    scroll,
    boundsOf,
    /** Native code gives a view other properties than React did, until React takes it away. */
    change(tag: number, props: Props) {
      changes.set(tag, { ...changes.get(tag), ...props });
      isStale = true;
      if (!Object.keys(props).every((name) => LOOK.test(name))) settleSoon();
    },
    screen: laidOut,
    settleSoon,
    all: () => (all ??= withInner([...roots.values()].flat())),
  };
}
