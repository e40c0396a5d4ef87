import { StyleSheet, View } from 'react-native';
import { selectShowShoppingListInProductCard } from '#/core/appInfo/accessLevels';
import { useSelect } from '#/core/store/useSelect';
import { selectCheckUserRestrictedView } from '#/core/user/userSelectors';
import { ShoppingListToggle } from '#/features/shoppingLists/components/ShoppingListToggle';
import messages, { useText } from '#/i18n/messages';
import { CircleIconButton } from '#/ui/button/CircleIconButton';
import { sizes } from '#/ui/theme/theme';
import { canReportPackage } from '../canReportPackage';
import type { ProductScan } from '../ProductScan';
import { BAND_HEIGHT } from './InfoBanner';

type Props = { scan: ProductScan; onReportPress: () => void };

/** In a card's upper right corner: the shopping list's button, and the one that reports a mistake. */
export function CardActions({ scan, onReportPress }: Props) {
  const text = useText();
  const isShown = useSelect(selectShowShoppingListInProductCard);
  const { isUnderAgeRestriction } = useSelect(selectCheckUserRestrictedView, { scan });
  return (
    <View style={styles.row}>
      {isShown && !isUnderAgeRestriction && <ShoppingListToggle product={scan} />}
      {canReportPackage(scan) && (
        <CircleIconButton
          iconName="report"
          accessibilityLabel={text(messages.app.stations.stationDetails.reportAProblem)}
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
