import { StyleSheet, View } from 'react-native';
import { Button, type ButtonProps } from '#/ui/button/Button';
import { BUTTON_SIZE_TYPES, BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { PS } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';

type Props = Pick<ButtonProps, 'analyticsEvent' | 'analyticsEventPayload'> & {
  description: string;
  buttonText: string;
  onPlusButtonPress: () => void;
};

export const AddFirstStation = ({ description, buttonText, onPlusButtonPress, ...event }: Props) => (
  <View style={styles.card}>
    <PS color={colors.TEXT_GREY_LIGHT} style={styles.description}>
      {description}
    </PS>
    <Button
      {...event}
      size={BUTTON_SIZE_TYPES.SMALL}
      variant={BUTTON_VARIANTS.SECONDARY}
      iconLeft="plus"
      styleWrapper={styles.button}
      onPress={onPlusButtonPress}
    >
      {buttonText}
    </Button>
  </View>
);

const styles = StyleSheet.create({
  card: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: sizes.SPACING_BASE },
  button: { alignSelf: 'center' },
  description: { paddingHorizontal: sizes.SPACING_BASE, textAlign: 'center' },
});
