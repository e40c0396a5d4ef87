import { View, type ColorValue, type ViewProps } from 'react-native';

/** The ground of a screen. */
export const Screen = ({ color, style, ...props }: ViewProps & { color?: ColorValue }) => (
  <View {...props} style={[color ? { backgroundColor: color } : null, style]} />
);
