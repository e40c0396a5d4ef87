import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Touchable } from '#/ui/button/Touchable';
import { PS } from '#/ui/text/Text';
import { useSentenceRowStyle } from '#/ui/text/useSentenceRowStyle';
import { colors, sizes } from '#/ui/theme/theme';

type Props = { question: string; action: string; onPress: () => void; style?: StyleProp<ViewStyle> };

/** Asks whether an e-mail is missing, and offers to send it again. */
export const ResendLine = ({ question, action, onPress, style }: Props) => (
  <View style={[styles.line, useSentenceRowStyle(), style]}>
    <PS style={styles.question}>{question}</PS>
    <Touchable isOverNeighbours onPress={() => onPress()}>
      <PS color={colors.TEXT_GREEN}>{action}</PS>
    </Touchable>
  </View>
);

const styles = StyleSheet.create({
  line: { flexWrap: 'wrap', justifyContent: 'center', columnGap: sizes.SPACING_XXS },
  question: { color: colors.TEXT_GREY_MEDIUM, textAlign: 'center' },
});
