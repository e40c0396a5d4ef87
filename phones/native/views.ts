import type { Clock } from './clock';
import { misfitOfFields, type Field } from './misfit';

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

export const SCREEN = { width: 390, height: 844 };
export const INSETS = { top: 40, right: 0, bottom: 24, left: 0 };

/** Every view looks as wide as the screen, and this high. */
const HEIGHT = 100;
const BOX = [0, 0, SCREEN.width, HEIGHT];

const RAW_TEXT = 'RCTRawText';

/** From back to front. */
export const withInner = (views: ViewNode[]): ViewNode[] =>
  views.flatMap((view) => [view, ...withInner(view.children)]);

/** On a phone a node is an empty object, whose content only native code sees. */
function makeNode(content: ViewNode) {
  const hidden = Object.entries(content).map(([name, value]) => [name, { value }]);
  return Object.defineProperties({}, Object.fromEntries(hidden)) as ViewNode;
}

/** Keeps the views that React makes, and tells React what happens to them. */
export function createViews(specs: Record<string, { props: Field[] }>, clock: Clock, blame: (fault: string) => void) {
  const roots = new Map<number, ViewNode[]>();
  let unseen: ViewNode[] = [];
  let hear: (instance: object, event: string, payload: object) => void = () => undefined;

  const tell = ({ tag, instanceHandle }: ViewNode, event: string, payload: object) =>
    hear(instanceHandle, event, { target: tag, ...payload });

  function check(viewName: string, props: Props) {
    const spec = specs[viewName] ?? specs[viewName.replace('RCT', '')];
    // A property that is taken away comes as null.
    const given = spec?.props.filter(({ name }) => name in props && props[name] !== null) ?? [];
    const complaint = misfitOfFields(given, props, {}, viewName);
    if (complaint) blame(complaint);
  }
  function clone(node: ViewNode, children = node.children, props: Props = {}) {
    const { tag, viewName, instanceHandle } = node;
    check(viewName, props);
    return makeNode({ tag, viewName, instanceHandle, children: [...children], props: { ...node.props, ...props } });
  }
  function layOut(node: ViewNode) {
    const frame = { x: 0, y: 0, ...SCREEN };
    if (node.viewName === 'RNCSafeAreaProvider') tell(node, 'topInsetsChange', { insets: INSETS, frame });
    if (node.props.onLayout) tell(node, 'topLayout', { layout: frame });
  }

  const manager = {
    unstable_DefaultEventPriority: 0,
    unstable_DiscreteEventPriority: 1,
    unstable_ContinuousEventPriority: 2,
    unstable_IdleEventPriority: 3,
    unstable_getCurrentEventPriority: () => 0,
    createNode(tag: number, viewName: string, _root: number, props: Props, instanceHandle: object) {
      check(viewName, props);
      const node = makeNode({ tag, viewName, props: { ...props }, instanceHandle, children: [] });
      unseen.push(node);
      return node;
    },
    cloneNode: (node: ViewNode) => clone(node),
    cloneNodeWithNewChildren: (node: ViewNode, children: ViewNode[] = []) => clone(node, children),
    cloneNodeWithNewProps: (node: ViewNode, props: Props) => clone(node, undefined, props),
    cloneNodeWithNewChildrenAndProps: (node: ViewNode, ...given: [ViewNode[], Props] | [Props]) =>
      given.length === 2 ? clone(node, ...given) : clone(node, [], given[0]),
    appendChild(parent: ViewNode, child: ViewNode) {
      if (child.viewName === RAW_TEXT && !/Text/.test(parent.viewName)) {
        blame(`The text "${child.props.text}" stands in a ${parent.viewName}, which is no text`);
      }
      parent.children.push(child);
    },
    createChildSet: () => [],
    appendChildToSet: (set: ViewNode[], child: ViewNode) => void set.push(child),
    completeRoot(root: number, children: ViewNode[]) {
      roots.set(root, children);
      for (const node of unseen) clock.add(() => layOut(node));
      unseen = [];
    },
    registerEventHandler: (listener: typeof hear) => void (hear = listener),
    measure: (_: ViewNode, report: (...box: number[]) => void) => report(...BOX, 0, 0),
    measureInWindow: (_: ViewNode, report: (...box: number[]) => void) => report(...BOX),
    measureLayout: (_: ViewNode, _to: ViewNode, _fail: () => void, report: (...box: number[]) => void) =>
      report(...BOX),
    getBoundingClientRect: () => BOX,
    getRelativeLayoutMetrics: () => ({ left: 0, top: 0, width: SCREEN.width, height: HEIGHT }),
  };
  return {
    /** What only acts on the screen is done as soon as it is called. */
    manager: new Proxy(manager, { get: (own, name) => own[name as keyof typeof own] ?? (() => undefined) }),
    tell,
    all: () => withInner([...roots.values()].flat()),
  };
}
