// Follows DOM.cpp
import type { Kit } from '.';
import { textOf } from '../layout/touch';
import type { ViewNode } from './views';

const [DISCONNECTED, PRECEDING, FOLLOWING, CONTAINS, CONTAINED] = [1, 2, 4, 8, 16];

/** What a component asks of the view that it holds. */
export function createDom({ views: { manager, all } }: Kit) {
  const isSame = (view: ViewNode) => (other: ViewNode) => other.tag === view.tag;
  /** As it is on the screen: React may hold an older one. */
  const newest = (view: ViewNode) => all().find(isSame(view));
  const parentOf = (view: ViewNode) => all().find(({ children }) => children.some(isSame(view)));
  const isWithin = (view: ViewNode, other: ViewNode): boolean =>
    other.children.some((child) => child.tag === view.tag || isWithin(view, child));

  return {
    modules: {
      NativeDOMCxx: {
        measure: manager.measure,
        measureInWindow: manager.measureInWindow,
        measureLayout: manager.measureLayout,
        getBoundingClientRect: manager.getBoundingClientRect,
        isConnected: (view: ViewNode) => Boolean(newest(view)),
        getTagName: ({ viewName }: ViewNode) => `RN:${viewName.replace('RCT', '')}`,
        getTextContent: (view: ViewNode) => textOf(newest(view) ?? view),
        getChildNodes: (view: ViewNode) => newest(view)?.children.map(({ instanceHandle }) => instanceHandle) ?? [],
        getParentNode: (view: ViewNode) => parentOf(view)?.instanceHandle,
        compareDocumentPosition(view: ViewNode, other: ViewNode) {
          const views = all();
          const [place, otherPlace] = [views.findIndex(isSame(view)), views.findIndex(isSame(other))];
          if (place < 0 || otherPlace < 0) return DISCONNECTED;
          if (isWithin(other, views[place]!)) return CONTAINED + FOLLOWING;
          if (isWithin(view, views[otherPlace]!)) return CONTAINS + PRECEDING;
          return otherPlace > place ? FOLLOWING : PRECEDING;
        },
      },
    },
  };
}
