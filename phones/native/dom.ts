// Follows DOM.cpp
import type { PartContext } from '.';
import type { ViewNode } from './views';

const [DISCONNECTED, PRECEDING, FOLLOWING, CONTAINS, CONTAINED] = [1, 2, 4, 8, 16];

/** What a component asks of the view that it holds. */
export function createDom({ views: { manager, all } }: PartContext) {
  const isSame = (view: ViewNode) => (other: ViewNode) => other.tag === view.tag;
  const isWithin = (view: ViewNode, other: ViewNode): boolean =>
    other.children.some((child) => child.tag === view.tag || isWithin(view, child));

  return {
    modules: {
      NativeDOMCxx: {
        measure: manager.measure,
        measureInWindow: manager.measureInWindow,
        measureLayout: manager.measureLayout,
        getBoundingClientRect: manager.getBoundingClientRect,
        isConnected: (view: ViewNode) => all().some(isSame(view)),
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
