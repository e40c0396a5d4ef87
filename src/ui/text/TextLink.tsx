import { Text, type TextProps } from 'react-native';
import { FOLLOW_ON_ENTER } from '../button/Touchable';
import { usePress } from '../button/usePress';

/** Words of a text that can be pressed, and look like the rest. A kit text with a look of its own has it as `component`. */
export const TextLink = ({ role = 'link', onPress, ...props }: TextProps) => (
  <Text
    role={role}
    {...(role === 'link' && FOLLOW_ON_ENTER)}
    {...props}
    onPress={usePress(onPress, { isLink: true })}
  />
);
