import { createContext, use, useState, type ComponentProps, type KeyboardEvent } from 'react';
import {
  Platform,
  TouchableOpacity,
  type AccessibilityRole,
  type LayoutChangeEvent,
  type Role,
  type ViewStyle,
} from 'react-native';
import { roleOnPhone } from '#/platform/screenReader';
import { GestureTouchable } from './GestureTouchable';
import { usePress } from './usePress';

export type TouchableProps = Omit<ComponentProps<typeof TouchableOpacity>, 'hitSlop' | 'role'> & {
  role?: AccessibilityRole & Role;
  /** In a browser, a small control's room for a finger lies under its neighbours, unless this is set. */
  isOverNeighbours?: boolean;
  /** What it does can't be undone: a slow second press, too, may be meant for what lay here before. */
  isIrreversible?: boolean;
  /** What a press is about, where it brings the next question or card: a double tap is meant for one of them. */
  about?: string | number | null;
};

/** Whether a component lies in a bottom sheet. */
export const InSheet = createContext(false);

/** A browser follows a link on Enter only if it has an address. */
export const FOLLOW_ON_ENTER = {
  onKeyDownCapture({ key, repeat, currentTarget }: KeyboardEvent<HTMLElement>) {
    if (key === 'Enter' && !repeat && !currentTarget.hasAttribute('href')) currentTarget.click();
  },
};

const isBrowser = Platform.OS === 'web';

/** `public/index.html` draws a margin around a small control. */
const margin = (isOver = false) => isBrowser && { dataSet: { touchable: isOver ? 'over' : 'under' } };

/** Else the margin could not get under the neighbours. */
const AMONG_NEIGHBOURS = isBrowser && ({ zIndex: 'auto' } as unknown as ViewStyle);

/** What a finger needs, in points. */
const FINGER = 44;
const lackOf = (length: number) => Math.max(0, (FINGER - length) / 2);

/** On a phone a control measures itself, and takes the presses beside it where it is too small. */
function useRoomForFinger(onLayout: TouchableProps['onLayout']) {
  const [{ x, y }, setRoom] = useState({ x: 0, y: 0 });
  if (isBrowser) return undefined;
  return {
    hitSlop: { top: y, right: x, bottom: y, left: x },
    onLayout(event: LayoutChangeEvent) {
      const { width, height } = event.nativeEvent.layout;
      const room = { x: lackOf(width), y: lackOf(height) };
      if (room.x !== x || room.y !== y) setRoom(room);
      onLayout?.(event);
    },
  };
}

/** Its name and its state, which a press may change. */
const wordsOf = ({ accessibilityLabel, ...props }: TouchableProps) =>
  [accessibilityLabel ?? props['aria-label'], props['aria-checked'], props['aria-expanded']].join();

/** Whatever the user can press. On Android a sheet's drag would keep presses from the ordinary touchable. */
export function Touchable({ isOverNeighbours, isIrreversible, about, role = 'button', ...props }: TouchableProps) {
  const Control = use(InSheet) && Platform.OS === 'android' ? GestureTouchable : TouchableOpacity;
  const label = [wordsOf(props), about].join();
  const press = usePress(props.onPress, { label, isIrreversible, isLink: role === 'link' });
  const room = useRoomForFinger(props.onLayout);
  return (
    <Control
      accessibilityRole={roleOnPhone(role)} // a phone hears of no `role` here
      {...(role === 'link' && FOLLOW_ON_ENTER)}
      {...margin(isOverNeighbours)}
      {...props}
      {...room}
      onPress={props.onPress ? press : undefined}
      style={[AMONG_NEIGHBOURS, props.style]}
    />
  );
}
