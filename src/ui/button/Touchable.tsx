import { createContext, use, type ComponentProps, type KeyboardEvent } from 'react';
import { Platform, TouchableOpacity, type ViewStyle } from 'react-native';
import { GestureTouchable } from './GestureTouchable';
import { usePress } from './usePress';

export type TouchableProps = ComponentProps<typeof TouchableOpacity>;

/** Whether a component lies in a bottom sheet. */
export const InSheet = createContext(false);

/** A browser follows a link on Enter only if it has an address. */
export const LINK_KEYS = {
  onKeyDownCapture({ key, repeat, currentTarget }: KeyboardEvent<HTMLElement>) {
    if (key === 'Enter' && !repeat && !currentTarget.hasAttribute('href')) currentTarget.click();
  },
};

const isBrowser = Platform.OS === 'web';

/**
 * A browser has no `hitSlop`. By this mark, `public/index.html` draws a margin around a small control: over its
 * neighbours where a `hitSlop` promises room, else under them.
 */
const margin = (hasRoom: boolean) => isBrowser && { dataSet: { touchable: hasRoom ? 'over' : 'under' } };

/** Else the margin could not get under the neighbours. */
const AMONG_NEIGHBOURS = isBrowser && ({ zIndex: 'auto' } as unknown as ViewStyle);

/** Whatever the user can press. On Android a sheet's drag would keep presses from the ordinary touchable. */
export function Touchable(props: TouchableProps) {
  const Control = use(InSheet) && Platform.OS === 'android' ? GestureTouchable : TouchableOpacity;
  const press = usePress(props.onPress, props.accessibilityLabel);
  return (
    <Control
      accessibilityRole="button"
      {...(props.accessibilityRole === 'link' && LINK_KEYS)}
      {...margin(Boolean(props.hitSlop))}
      {...props}
      onPress={props.onPress ? press : undefined}
      style={[AMONG_NEIGHBOURS, props.style]}
    />
  );
}
