import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useLanguage } from '#/i18n/messages';
import { Touchable } from '#/ui/button/Touchable';
import { PS } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';

type Props = { question: string; action: string; onPress: () => void; style?: StyleProp<ViewStyle> };

/** Asks whether an e-mail is missing, and offers to send it again. */
export function ResendLine({ question, action, onPress, style }: Props) {
  // The two are read as one line, which Arabic begins at the right.
  const isFromRight = useLanguage().locale === 'ar';
  return (
    <View style={[styles.line, isFromRight && styles.fromRight, style]}>
      <PS style={styles.question}>{question}</PS>
      <Touchable isOverNeighbours onPress={() => onPress()}>
        <PS color={colors.TEXT_GREEN}>{action}</PS>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', columnGap: sizes.SPACING_XXS },
  fromRight: { flexDirection: 'row-reverse' },
  question: { color: colors.TEXT_GREY_MEDIUM, textAlign: 'center' },
});
