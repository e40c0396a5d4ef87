import type { View } from 'react-native';
import type { Focus } from './types';

const elementOf = (view: View | null) => (view && 'inert' in view ? (view as unknown as HTMLElement) : undefined);

/** In a frame the app leaves the focus to whoever works on the page around it. */
const isUserElsewhere = () => self !== top && !document.hasFocus();

export const focus: Focus = {
  setInert(view, isInert) {
    const element = elementOf(view);
    if (element) element.inert = isInert;
  },
  moveInto(view) {
    const element = elementOf(view);
    if (!element || element.contains(document.activeElement) || isUserElsewhere()) return;
    // Scrolling to a view that is still sliding in would move the whole page.
    element.focus({ preventScroll: true });
  },
  startTyping: (box) => focus.moveInto(box),
  isLost: () => Boolean(globalThis.document?.activeElement?.matches('body, [inert], [inert] *')),
};
