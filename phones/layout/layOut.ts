// Follows RNCSafeAreaViewShadowNode.cpp
import { Direction, Edge, Errata, MeasureMode, type MeasureFunction, type Node, type Yoga } from 'yoga-layout/load';
import type { Platform } from '../native/answers';
import type { ViewNode } from '../native/views';
import { runsOf, layOutParagraph, type Paragraph, type Run } from './paragraph';
import { setStyle } from './yogaStyle';

export type Frame = { x: number; y: number; width: number; height: number };
/** A view with its place in its parent. */
export type Box = { view: ViewNode; parent?: Box; children: Box[]; frame: Frame; paragraph?: Paragraph };
export type Insets = { top: number; right: number; bottom: number; left: number };
export type ScreenSize = { platform: Platform; width: number; height: number; scale: number; insets: Insets };

/** The room that Android's text boxes leave around their text unless they are told otherwise. */
export const ANDROID_INPUT: Record<string, number> = {
  paddingStart: 4,
  paddingEnd: 4,
  paddingTop: 10,
  paddingBottom: 11,
};

const isInput = ({ viewName }: ViewNode) => /TextInput/.test(viewName);
const isText = (view: ViewNode) => view.viewName === 'RCTText' || isInput(view);
/** What a drawing holds has no place of its own. */
const innerOf = (view: ViewNode) => (isText(view) || view.viewName.startsWith('RNSVGSvgView') ? [] : view.children);

function runsOfInput(view: ViewNode): Run[] {
  const { text, placeholder } = view.props;
  return [{ text: String(text || placeholder || ' '), props: view.props, node: view }];
}

type Kept = { node: Node; parent?: Kept; inner: Kept[]; box?: Box };

/** Gives the function that lays views out as React Native does. */
export function createLayOut(yoga: Yoga, size: ScreenSize) {
  const { platform, scale } = size;
  const config = yoga.Config.create();
  config.setUseWebDefaults(false);
  config.setErrata(Errata.All);
  config.setPointScaleFactor(scale);

  /** React keeps the object of a view that stays the same. */
  const known = new WeakMap<ViewNode, Map<number, Paragraph>>();
  function paragraphOf(view: ViewNode, room: number): Paragraph {
    if (!known.has(view)) known.set(view, new Map());
    const widths = known.get(view)!;
    if (!widths.has(room)) widths.set(room, setText(view, room));
    return widths.get(room)!;
  }
  function setText(view: ViewNode, room: number): Paragraph {
    const isOneLine = isInput(view) && !view.props.multiline && !/Multiline/.test(view.viewName);
    const runs = isInput(view) ? runsOfInput(view) : runsOf(view);
    const lines = isInput(view) ? undefined : Number(view.props.numberOfLines ?? 0);
    return layOutParagraph(
      runs,
      { width: isOneLine ? Infinity : room, lines, platform },
      Boolean(view.props.adjustsFontSizeToFit),
    );
  }
  const toPixel = (length: number) => Math.ceil(length * scale - 0.001) / scale;

  const measure =
    (view: ViewNode): MeasureFunction =>
    (room, mode, roomAbove, heightMode) => {
      const most = mode === MeasureMode.Undefined ? Infinity : room;
      const paragraph = paragraphOf(view, most);
      const [width, height] = [toPixel(paragraph.width), toPixel(paragraph.height)];
      return {
        width: mode === MeasureMode.Exactly ? room : Math.min(width, most),
        height:
          heightMode === MeasureMode.Exactly
            ? roomAbove
            : heightMode === MeasureMode.AtMost
              ? Math.min(height, roomAbove)
              : height,
      };
    };

  /** What native code gives a view beside its style. */
  function nativeStyle({ viewName, props }: ViewNode): ViewNode['props'] {
    if (viewName === 'RNCSafeAreaView') return safeArea(props);
    const { width, height } = size;
    if (viewName === 'RCTModalHostView') return { position: 'absolute', left: 0, top: 0, width, height };
    return {};
  }
  function safeArea({ edges, mode = 'padding', ...props }: ViewNode['props']) {
    const given = (edges ?? {}) as Record<string, string>;
    const style: Record<string, number> = {};
    for (const [side, inset] of Object.entries(size.insets)) {
      const edge = side[0]!.toUpperCase() + side.slice(1);
      const axis = /Top|Bottom/.test(edge) ? 'Vertical' : 'Horizontal';
      const own = Number(props[`${mode}${edge}`] ?? props[`${mode}${axis}`] ?? props[String(mode)] ?? 0);
      const wish = given[side] ?? 'additive';
      style[`${mode}${edge}`] = wish === 'off' ? own : wish === 'maximum' ? Math.max(own, inset) : own + inset;
    }
    return style;
  }

  /** What was laid out last. React keeps the object of a view in which nothing has changed, and so its node stays. */
  let kept = new Map<ViewNode, Kept>();

  function keep(view: ViewNode, next: Map<ViewNode, Kept>): Kept {
    const old = kept.get(view);
    const entry = old ?? { node: yoga.Node.create(config), inner: [] };
    next.set(view, entry);
    if (old) {
      for (const child of innerOf(view)) keep(child, next);
      return old;
    }
    if (platform === 'android' && isInput(view)) setStyle(entry.node, ANDROID_INPUT);
    setStyle(entry.node, view.props);
    setStyle(entry.node, nativeStyle(view));
    if (isText(view)) entry.node.setMeasureFunc(measure(view));
    entry.inner = innerOf(view).map((child, index) => {
      const inner = keep(child, next);
      inner.parent?.node.removeChild(inner.node);
      inner.parent = entry;
      entry.node.insertChild(inner.node, index);
      return inner;
    });
    return entry;
  }

  function read(view: ViewNode, entry: Kept, parent?: Box): Box {
    const { node, inner, box: old } = entry;
    if (old && !node.hasNewLayout()) return Object.assign(old, { parent });
    node.markLayoutSeen();
    const { left, top, width, height } = node.getComputedLayout();
    const box: Box = { view, parent, children: [], frame: { x: left, y: top, width, height } };
    if (isText(view)) {
      const edge = (side: Edge) => node.getComputedPadding(side) + node.getComputedBorder(side);
      box.paragraph = paragraphOf(view, width - edge(Edge.Left) - edge(Edge.Right));
    }
    box.children = innerOf(view).map((child, index) => read(child, inner[index]!, box));
    entry.box = box;
    return box;
  }

  /** What native code gives the views goes by the window. */
  let knownWindow = '';
  function noteWindow({ width, height, insets }: ScreenSize) {
    const window = JSON.stringify([width, height, insets]);
    if (window === knownWindow) return;
    knownWindow = window;
    for (const { node } of kept.values()) node.free();
    kept.clear();
  }

  return (views: ViewNode[]): Box => {
    noteWindow(size);
    const { width, height } = size;
    const next = new Map<ViewNode, Kept>();
    const screen: ViewNode = {
      tag: 1,
      viewName: 'Root',
      props: { width, height },
      children: views,
      instanceHandle: {},
    };
    const root = keep(screen, next);
    root.node.calculateLayout(width, height, Direction.LTR);
    const box = read(screen, root);
    for (const [view, { node }] of kept) if (!next.has(view)) node.free();
    kept = next;
    return box;
  };
}

export type LayOut = ReturnType<typeof createLayOut>;
