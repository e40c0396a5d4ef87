import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { selectShowShoppingListInProductCard } from '#/core/appInfo/accessLevels';
import { useSelect } from '#/core/store/useSelect';
import { selectCheckUserRestrictedView } from '#/core/user/userSelectors';
import { selectIsProductInShoppingList } from '#/features/shoppingLists/shoppingListSelectors';
import { ShoppingListActions } from '#/features/shoppingLists/shoppingListSlice';
import messages, { useText } from '#/i18n/messages';
import { CircleIconButton } from '#/ui/button/CircleIconButton';
import { colors, sizes } from '#/ui/theme/theme';
import { canReportPackage } from '../canReportPackage';
import type { ProductScan } from '../ProductScan';
import { BAND_HEIGHT } from './InfoBanner';

type Props = { scan: ProductScan; onReportPress: () => void };

/** In a card's upper right corner: the shopping list's button, and the one that reports a mistake. */
export function CardActions({ scan, onReportPress }: Props) {
  const text = useText();
  const dispatch = useDispatch();
  const isShown = useSelect(selectShowShoppingListInProductCard);
  const isInList = useSelect(selectIsProductInShoppingList);
  const { isUnderAgeRestriction } = useSelect(selectCheckUserRestrictedView, { scan });
  const { shoppingList, stations } = messages.app;
  return (
    <View style={styles.row}>
      {isShown && !isUnderAgeRestriction && (
        <CircleIconButton
          iconName={isInList ? 'shop-list-added' : 'shop-list-add'}
          iconStyle={{ color: isInList ? colors.TEXT_GREEN : colors.TEXT_GREY_LIGHT }}
          accessibilityLabel={text(isInList ? shoppingList.remove : shoppingList.scanner.title)}
          onPress={() => dispatch(ShoppingListActions.handleShoppingCartButtonPressInProductCard(scan))}
        />
      )}
      {canReportPackage(scan) && (
        <CircleIconButton
          iconName="report"
          accessibilityLabel={text(stations.stationDetails.reportAProblem)}
          onPress={onReportPress}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    position: 'absolute',
    zIndex: 1,
    top: BAND_HEIGHT + sizes.SPACING_S,
    right: sizes.SPACING_S,
    flexDirection: 'row',
    gap: sizes.SPACING_S,
  },
});
