import { Pressable as Bare, type PressableProps } from 'react-native';
import { usePress } from './usePress';

/** For what shows no sign of being pressed: the ground behind a sheet, or a card around its buttons. */
export const Pressable = ({ onPress, ...props }: PressableProps) => <Bare {...props} onPress={usePress(onPress)} />;
