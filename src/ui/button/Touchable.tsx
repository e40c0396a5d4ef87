import { createContext, use, type ComponentProps, type KeyboardEvent } from 'react';
import { Platform, TouchableOpacity } from 'react-native';
import { GestureTouchable } from './GestureTouchable';

export type TouchableProps = ComponentProps<typeof TouchableOpacity>;

/** Whether a component lies in a bottom sheet. */
export const InSheet = createContext(false);

/** A browser follows a link on Enter only if it has an address. */
export const LINK_KEYS = {
  onKeyDownCapture({ key, repeat, currentTarget }: KeyboardEvent<HTMLElement>) {
    if (key === 'Enter' && !repeat && !currentTarget.hasAttribute('href')) currentTarget.click();
  },
};

/** Whatever the user can press. On Android a sheet's drag would keep presses from the ordinary touchable. */
export function Touchable(props: TouchableProps) {
  const Control = use(InSheet) && Platform.OS === 'android' ? GestureTouchable : TouchableOpacity;
  return <Control accessibilityRole="button" {...(props.accessibilityRole === 'link' && LINK_KEYS)} {...props} />;
}
