import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { FN } from '../text/Text';
import { scale } from '../theme/scaling';
import { colors, sizes } from '../theme/theme';

type Props = { betaWrapperStyle?: StyleProp<ViewStyle>; txtBeta?: StyleProp<TextStyle> };

/** Its word is the same in every language. */
export const BetaTag = ({ betaWrapperStyle, txtBeta }: Props) => (
  <View style={[styles.tag, betaWrapperStyle]}>
    <FN style={[styles.text, txtBeta]}>BETA</FN>
  </View>
);

const styles = StyleSheet.create({
  tag: {
    width: 45,
    marginBottom: scale(8),
    borderRadius: sizes.RADIUS_L,
    backgroundColor: colors.BACKGROUND_HIGHTLIGH_MEDIUM,
  },
  text: { paddingHorizontal: 4, paddingVertical: 2, textAlign: 'center', color: colors.TEXT_WHITE },
});
