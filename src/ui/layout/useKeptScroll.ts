import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { use, useEffect, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';

/** A scroll view, or any kind of list. */
type Scroller = Pick<ScrollView, 'scrollTo'> | { scrollToOffset(to: { offset: number; animated: boolean }): void };

const jump = (scroller: Scroller, y: number) =>
  'scrollTo' in scroller
    ? scroller.scrollTo({ y, animated: false })
    : scroller.scrollToOffset({ offset: y, animated: false });

/** Where the user was in the lists of each screen, and on which tab. The screens themselves may be gone. */
const places = new Map<string, Map<string, { place: unknown; leftAt: number }>>();

/** Lets the screen begin at its top and on its first tab, or all of them. */
export const forgetScrollAndTab = (screen?: string) => void (screen ? places.delete(screen) : places.clear());

/** In milliseconds: who returns later begins afresh, and a list that has grown shorter gives up. */
const KEPT_FOR = 10 * 60_000;
const GROWS_FOR = 3000;

/** The place where the user has last left this, or the first one, and how to note where they leave it now. */
function recall<Place>(screen: string, name: string, first: Place) {
  const known = places.get(screen) ?? new Map<string, { place: unknown; leftAt: number }>();
  places.set(screen, known);
  const last = known.get(name);
  return {
    place: last && Date.now() - last.leftAt < KEPT_FOR ? (last.place as Place) : first,
    leave: (place: Place) => void known.set(name, { place, leftAt: Date.now() }),
  };
}

function keepScroll(screen: string, list: string) {
  const { place, leave } = recall(screen, list, 0);
  const begin = Date.now();
  let [y, wanted] = [place, place];
  let scroller: Scroller | null = null;

  const isOnItsWay = () => wanted > 0 && Date.now() - begin < GROWS_FOR;
  const moveOn = () => void (scroller && isOnItsWay() && jump(scroller, wanted));
  return {
    ref(found: Scroller | null) {
      if (!found) leave(y);
      scroller = found;
      moveOn(); // before the top is seen
    },
    scrollEventThrottle: 16,
    // Its content comes bit by bit, and in a browser its own height after that.
    onContentSizeChange: moveOn,
    onLayout: moveOn,
    onScrollBeginDrag: () => void (wanted = 0),
    onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      // A browser tells the end of a movement late, and then reads a top off the list that has gone.
      if (!scroller) return;
      const now = nativeEvent.contentOffset.y;
      if (isOnItsWay() && now < wanted - 1) return;
      [y, wanted] = [now, 0];
    },
  };
}

/** A tab's first screen is made anew while the user is in another tab; any other lasts until it is closed. */
function useLastingName() {
  const route = use(NavigationRouteContext);
  const first = use(NavigationContext)?.getState()?.routes[0];
  return (first?.key === route?.key ? route?.name : route?.key) ?? '';
}

/**
 * The properties with which a list or a scroll view begins where the user has left it, though it was taken down
 * meanwhile. `name` tells it from the others on its screen.
 */
export function useKeptScroll(name = '') {
  const screen = useLastingName();
  const [listProps] = useState(() => keepScroll(screen, name));
  return listProps;
}

/** A state for the tab that a screen is on, which begins in the same way. */
export function useKeptTab<Tab>(first: Tab) {
  const screen = useLastingName();
  const [{ place, leave }] = useState(() => recall(screen, 'tab', first));
  const [tab, setTab] = useState(place);
  useEffect(() => () => leave(tab), [leave, tab]);
  return [tab, setTab] as const;
}
