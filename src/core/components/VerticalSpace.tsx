import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

export const VerticalSpace = () => <View style={styles.space} />;

export const MarginVertical = ({ children }: PropsWithChildren) => <View style={styles.margin}>{children}</View>;

const styles = StyleSheet.create({
  space: { width: '100%', height: 20 },
  margin: { width: '100%', marginBottom: 16 },
});
