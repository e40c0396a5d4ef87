import { StyleSheet } from 'react-native';
import { Illustration, type IllustrationProps } from './Illustration';

/** Any picture or icon in a small circle. */
export const Avatar = ({ style, ...props }: IllustrationProps) => (
  <Illustration resizeMode="cover" {...props} style={[styles.avatar, style]} />
);

const styles = StyleSheet.create({
  avatar: { width: 40, height: 40, borderRadius: 50 },
});
