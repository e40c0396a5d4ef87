import { Platform, StyleSheet, View, type ColorValue, type StyleProp, type ViewStyle } from 'react-native';
import { Heading } from '../text/Text';
import { BetaTag } from './BetaTag';
import { useHeaderText, type HeaderText } from './useHeaderText';

export type HeaderTitleProps = {
  title?: HeaderText;
  color?: ColorValue;
  /** In the middle of its place; on an iPhone every title is. */
  centered?: boolean;
  isBetaVisible?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** The one line in the middle of a stack's header. */
export function VyHeaderTitle({ title, color, centered, isBetaVisible, style }: HeaderTitleProps) {
  const write = useHeaderText();
  const words = write(title);
  const fillsPlace = centered && Platform.OS !== 'ios';
  return (
    <View style={[styles.row, style]}>
      {words ? (
        <Heading aria-level={1} color={color} numberOfLines={1} style={[styles.title, fillsPlace && styles.wide]}>
          {words}
        </Heading>
      ) : null}
      {isBetaVisible && <BetaTag betaWrapperStyle={styles.beta} />}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  title: { flexShrink: 1 },
  wide: { width: '100%', textAlign: 'center' },
  beta: { top: 1, marginLeft: 4, marginBottom: 0 },
});
