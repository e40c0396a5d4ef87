import { StyleSheet } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { Touchable, type TouchableProps } from '#/ui/button/Touchable';
import { Icon } from '#/ui/picture/Icon';
import { centred, colors } from '#/ui/theme/theme';
import { ROW_HEIGHT } from './ProductRow';

/** What a swipe uncovers beside a product. */
export function DeleteButton({ name, ...props }: TouchableProps & { name: string }) {
  const text = useText();
  return (
    <Touchable aria-label={`${text(messages.app.shoppingList.remove)} ${name}`} {...props} style={styles.button}>
      <Icon name="trash" size={24} color={colors.TEXT_ERROR} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    width: ROW_HEIGHT,
    height: ROW_HEIGHT,
    ...centred,
    backgroundColor: colors.BACKGROUND_ERROR_LIGHT,
  },
});
