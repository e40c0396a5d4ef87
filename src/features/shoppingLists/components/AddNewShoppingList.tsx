import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { useSelect } from '#/core/store/useSelect';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { CircleIconButton } from '#/ui/button/CircleIconButton';
import { Modal } from '#/ui/modal/Modal';
import { Icon } from '#/ui/picture/Icon';
import { Heading, PS } from '#/ui/text/Text';
import { circle, disc } from '#/ui/theme/scaling';
import { colors, sizes } from '#/ui/theme/theme';
import { useRequest } from '#/ui/useRequest';
import { selectInProgressCreateListAddProduct, selectIsAddNewShoppingListModel } from '../shoppingListSelectors';
import { ShoppingListActions } from '../shoppingListSlice';

const { scanner, shoppingListName } = messages.app.shoppingList;
const { title, subTitle, createListButton } = scanner.addNewList;

/** Offers a first list to a user who has pressed the list button of a product's card. */
export function AddNewShoppingList() {
  const text = useText();
  const dispatch = useDispatch();
  const isVisible = useSelect(selectIsAddNewShoppingListModel);
  const inProgress = useSelect(selectInProgressCreateListAddProduct);
  const creation = useRequest(ShoppingListActions.createNewShoppingListAndAddProduct);

  function close() {
    dispatch(ShoppingListActions.setIsAddNewShoppingListModel(false));
    dispatch(ShoppingListActions.setNewShoppingListProductCode(null));
  }

  return (
    <Modal isVisible={isVisible} styleScrollViewContent={styles.around} styleContainer={styles.box}>
      <View style={styles.badge}>
        <Icon name="shop-list" size={36} />
      </View>
      <Heading style={styles.title}>{text(title)}</Heading>
      <PS style={styles.subtitle}>{text(subTitle)}</PS>
      <Button inProgress={inProgress} onPress={() => creation.send({ name: text(shoppingListName) })}>
        {text(createListButton)}
      </Button>
      <CircleIconButton onPress={close} styleWrapper={styles.close} />
    </Modal>
  );
}

const styles = StyleSheet.create({
  around: { padding: sizes.SPACING_BASE },
  box: {
    width: '100%',
    minHeight: 200,
    alignItems: 'center',
    padding: sizes.SPACING_BASE,
    borderRadius: sizes.RADIUS_L,
    backgroundColor: colors.BACKGROUND_WHITE,
  },
  badge: { ...disc(64), backgroundColor: colors.BACKGROUND_CONFIRM_LIGHT },
  title: { marginTop: sizes.SPACING_BASE, textAlign: 'center' },
  subtitle: { marginTop: sizes.SPACING_XS, marginBottom: sizes.SPACING_BASE, textAlign: 'center' },
  close: { ...circle(36), position: 'absolute', top: sizes.SPACING_BASE, right: sizes.SPACING_BASE },
});
