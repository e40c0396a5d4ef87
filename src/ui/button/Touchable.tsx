import { createContext, use, type ComponentProps } from 'react';
import { Platform, TouchableOpacity } from 'react-native';
import { GestureTouchable } from './GestureTouchable';

export type TouchableProps = ComponentProps<typeof TouchableOpacity>;

/** Whether a component lies in a bottom sheet. */
export const InSheet = createContext(false);

/** Whatever the user can press. On Android a sheet's drag would keep presses from the ordinary touchable. */
export function Touchable(props: TouchableProps) {
  const Control = use(InSheet) && Platform.OS === 'android' ? GestureTouchable : TouchableOpacity;
  return <Control accessibilityRole="button" {...props} />;
}
