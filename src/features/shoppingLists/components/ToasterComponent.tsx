import { StyleSheet, View } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { phonesOnly } from '#/platform/screenReader';
import { Touchable } from '#/ui/button/Touchable';
import { Icon } from '#/ui/picture/Icon';
import { H5, PS } from '#/ui/text/Text';
import { circle, disc } from '#/ui/theme/scaling';
import { centred, colors, inRow, sizes } from '#/ui/theme/theme';
import type { ProductToast } from '../ShoppingListState';
import { ProductPicture } from './ProductPicture';

const { addedto, removed } = messages.app.shoppingList.scanner.addNewList;

export function ToasterComponent({ toast, toastClick }: { toast: ProductToast; toastClick: () => void }) {
  const text = useText();
  const { isAdd, productName = '', productImage, shoppingListName } = toast;
  return (
    <Touchable
      {...phonesOnly({ 'aria-live': 'assertive' })}
      activeOpacity={0.9}
      onPress={toastClick}
      style={styles.card}
    >
      <View style={styles.frame}>
        <ProductPicture image={productImage} size={36} />
        <View style={[styles.badge, !isAdd && styles.removed]}>
          <Icon name={isAdd ? 'check' : 'minus'} size={14} color={colors.TEXT_WHITE} />
        </View>
      </View>
      <View style={styles.texts}>
        <H5 numberOfLines={2}>{`"${productName}"`}</H5>
        <PS numberOfLines={2}>
          {`${text(isAdd ? addedto : removed)} `}
          <PS color={colors.TEXT_GREEN}>{shoppingListName}</PS>
        </PS>
      </View>
      <Icon name="arrow-right" size={24} color={colors.TEXT_GREY_LIGHT} />
    </Touchable>
  );
}

const outlined = { borderWidth: 1, borderColor: colors.BORDER_GREY };

const styles = StyleSheet.create({
  card: {
    ...outlined,
    ...inRow,
    gap: sizes.SPACING_BASE,
    marginTop: 58,
    marginHorizontal: sizes.SPACING_BASE,
    padding: sizes.SPACING_BASE,
    borderRadius: sizes.RADIUS_L,
    backgroundColor: colors.BACKGROUND_WHITE,
  },
  frame: { ...circle(48), ...outlined, ...centred },
  badge: { ...disc(20), position: 'absolute', right: -4, bottom: -4, backgroundColor: colors.TEXT_GREEN },
  removed: { backgroundColor: colors.TEXT_ERROR },
  texts: { flex: 1 },
});
