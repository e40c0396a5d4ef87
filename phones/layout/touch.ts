import type { ViewNode } from '../native/views';
import type { Box } from './layOut';
import { clips, overlap, type Screen } from './screen';

export const textOf = ({ viewName, props, children }: ViewNode): string =>
  viewName === 'RCTRawText' ? String(props.text) : children.map(textOf).join('');

/** What a user can name a view by. */
export const namesOf = (view: ViewNode) => [
  view.props.testID,
  view.props.accessibilityLabel,
  view.viewName === 'RCTText' && textOf(view),
];
export const describe = (view: ViewNode) => String(namesOf(view).find(Boolean) || textOf(view) || view.viewName);

export const withParents = (box: Box): Box[] => (box.parent ? [box, ...withParents(box.parent)] : [box]);

/** Finds out what fingers reach. Some views have the gestures' package listen for them. */
export function createHitTest(screen: Screen, hasGesture: (tag: number) => boolean) {
  const isButton = ({ view: { tag, props } }: Box) =>
    hasGesture(tag) || Boolean(props.onResponderGrant) || Boolean(props.onClick);
  /** What hears of a finger on a view. */
  const buttonOf = (box: Box) => withParents(box).find(isButton);

  /** What is to be seen of a view. */
  function seenOf(box: Box) {
    return withParents(box)
      .slice(1)
      .filter(clips)
      .map(screen.boundsOf)
      .reduce(overlap, overlap(screen.boundsOf(box), screen.room()));
  }

  /** Where a finger reaches a view, or what lies over it. */
  function reach(box: Box) {
    const { x, y, width, height } = seenOf(box);
    if (!width || !height) return { isOutside: true };
    const place = { x: x + width / 2, y: y + height / 2 };
    const touched = screen.at(place);
    if (!touched) return {};
    const isReached = withParents(touched).includes(box) || buttonOf(touched) === (buttonOf(box) ?? touched);
    return isReached ? { place } : { obstacle: touched };
  }
  return { isButton, reach };
}

export type HitTest = ReturnType<typeof createHitTest>;
