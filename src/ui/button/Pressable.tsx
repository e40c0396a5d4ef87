import { Pressable as Bare, type PressableProps } from 'react-native';
import { usePress } from './usePress';

type Props = PressableProps & {
  /** What a press switches: the second half of a double one doesn't switch it back. */
  isOn?: boolean;
};

/** For what shows no sign of being pressed: the ground behind a sheet, or a card around its buttons. */
export const Pressable = ({ onPress, isOn, ...props }: Props) => (
  <Bare {...props} onPress={usePress(onPress, { label: String(isOn) })} />
);
