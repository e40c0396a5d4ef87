import { StyleSheet, View, type ViewProps } from 'react-native';

/** Covers its parent. Touches beside its content reach what lies beneath. */
export const Overlay = ({ style, ...props }: ViewProps) => (
  <View pointerEvents="box-none" {...props} style={[styles.overlay, style]} />
);

export default Overlay;

const styles = StyleSheet.create({
  overlay: { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%' },
});
