import { StyleSheet, TouchableOpacity, type TouchableOpacityProps } from 'react-native';

export type TabProps = {
  onPress?: () => void;
  isActive?: boolean;
  testId?: string;
  styleWrapper?: TouchableOpacityProps['style'];
};

/** A tab's equal share of the bar. */
export const TabTouchable = ({
  isActive = false,
  testId,
  styleWrapper,
  ...props
}: TabProps & Omit<TouchableOpacityProps, keyof TabProps>) => (
  <TouchableOpacity {...props} role="tab" aria-selected={isActive} testID={testId} style={[styles.tab, styleWrapper]} />
);

const styles = StyleSheet.create({
  tab: { flex: 1, alignItems: 'center', justifyContent: 'flex-end' },
});
