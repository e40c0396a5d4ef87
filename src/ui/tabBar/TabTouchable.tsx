import { StyleSheet } from 'react-native';
import { Touchable, type TouchableProps } from '../button/Touchable';

export type TabProps = {
  onPress?: () => void;
  isActive?: boolean;
  testId?: string;
  styleWrapper?: TouchableProps['style'];
};

/** A tab's equal share of the bar. */
export const TabTouchable = ({
  isActive = false,
  testId,
  styleWrapper,
  ...props
}: TabProps & Omit<TouchableProps, keyof TabProps>) => (
  <Touchable {...props} role="tab" aria-selected={isActive} testID={testId} style={[styles.tab, styleWrapper]} />
);

const styles = StyleSheet.create({
  tab: { flex: 1, alignItems: 'center', justifyContent: 'flex-end' },
});
