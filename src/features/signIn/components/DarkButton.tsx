import { StyleSheet } from 'react-native';
import { Button, type ButtonProps } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { colors } from '#/ui/theme/theme';

/** The second choice on a dark picture. */
export const DarkButton = (props: ButtonProps) => (
  <Button
    variant={BUTTON_VARIANTS.SECONDARY}
    activeOpacity={0.7}
    {...props}
    styleWrapper={styles.button}
    styleText={styles.text}
  />
);

const styles = StyleSheet.create({
  button: { backgroundColor: '#333', borderColor: '#333' },
  text: { color: colors.TEXT_WHITE },
});
