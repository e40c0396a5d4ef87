import { StyleSheet, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { Beta } from '../Beta';
import { scale } from '../theme/scaling';

type Props = { betaWrapperStyle?: StyleProp<ViewStyle>; txtBeta?: StyleProp<TextStyle> };

/** The beta pill of headers: of one width, and above what it marks. */
export const BetaTag = ({ betaWrapperStyle, txtBeta }: Props) => (
  <Beta style={[styles.tag, betaWrapperStyle]} styleText={txtBeta} />
);

const styles = StyleSheet.create({
  tag: { width: 45, alignSelf: 'auto', marginLeft: 0, marginBottom: scale(8) },
});
