import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { use, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';

/** A scroll view, or any kind of list. */
type Scroller = Pick<ScrollView, 'scrollTo'> | { scrollToOffset(to: { offset: number; animated: boolean }): void };

const jump = (scroller: Scroller, y: number) =>
  'scrollTo' in scroller
    ? scroller.scrollTo({ y, animated: false })
    : scroller.scrollToOffset({ offset: y, animated: false });

type Place = { y: number; leftAt: number };

/** Where the user was in the lists of each screen. The lists themselves may be gone. */
const places = new Map<string, Map<string, Place>>();

/** Lets the screen begin at its top, or all of them. */
export const forgetPlaces = (screen?: string) => void (screen ? places.delete(screen) : places.clear());

/** In milliseconds: who returns later begins afresh, and a list that has grown shorter gives up. */
const KEPT_FOR = 10 * 60_000;
const GROWS_FOR = 3000;

function keepPlace(screen: string, list: string) {
  const known = places.get(screen) ?? new Map<string, Place>();
  places.set(screen, known);
  const begin = Date.now();
  const last = known.get(list);
  let wanted = last && begin - last.leftAt < KEPT_FOR ? last.y : 0;
  let scroller: Scroller | null = null;

  const note = (y: number) => known.set(list, { y, leftAt: Date.now() });
  const isOnItsWay = () => wanted > 0 && Date.now() - begin < GROWS_FOR;
  const moveOn = () => void (scroller && isOnItsWay() && jump(scroller, wanted));
  return {
    ref(found: Scroller | null) {
      const place = known.get(list);
      if (!found && place) note(place.y);
      scroller = found;
      moveOn(); // before the top is seen
    },
    scrollEventThrottle: 16,
    // Its content comes bit by bit.
    onContentSizeChange: moveOn,
    onScrollBeginDrag: () => void (wanted = 0),
    onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      // A browser tells the end of a movement late, and then reads a top off the list that has gone.
      if (!scroller) return;
      const { y } = nativeEvent.contentOffset;
      if (isOnItsWay() && y < wanted - 1) return;
      wanted = 0;
      note(y);
    },
  };
}

/**
 * The properties with which a list or a scroll view begins where the user has left it, though it was taken down
 * meanwhile. `name` tells it from the others on its screen.
 */
export function useKeptPlace(name = '') {
  const route = use(NavigationRouteContext);
  const first = use(NavigationContext)?.getState()?.routes[0];
  const [listProps] = useState(() => {
    // A tab's first screen is made anew while the user is in another tab; any other lasts until it is closed.
    const screen = first?.key === route?.key ? route?.name : route?.key;
    return keepPlace(screen ?? '', name);
  });
  return listProps;
}
