import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DefaultProduct } from '#/assets/illustrations/DefaultProduct';
import { navigate } from '#/core/navigation/navigationService';
import { REPORT_PACKAGE } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { selectCheckUserRestrictedView } from '#/core/user/userSelectors';
import { ShoppingListToast } from '#/features/shoppingLists/components/ShoppingListToast';
import { DynamicModal } from '#/ui/sheet/DynamicModal';
import { colors, sizes } from '#/ui/theme/theme';
import { TYPES } from '../productIntents';
import type { ProductScan } from '../ProductScan';
import { useSpokenName } from '../useShownName';
import { AgeRestriction } from './AgeRestriction';
import { BelowBrandBanner } from './BrandBanner';
import { CardActions } from './CardActions';
import { CardTitleComponent } from './CardTitleComponent';
import { InfoBanner } from './InfoBanner';
import { Intent } from './Intent';
import { NewProductCardsStat } from './NewProductCardsStat';
import { PackageInstruction } from './PackageInstruction';
import { RestrictedContentCard } from './RestrictedContentCard';
import { SwipeDownHint } from './SwipeDownHint';

export type ProductCardProps = {
  /** Without one, or with an empty one, the card is closed. */
  scanData?: ProductScan;
  isDemoScan?: boolean;
  /** Shows that the card can be pulled down. */
  renderCloseAnimation?: boolean;
  onClose?: () => void;
};

/** The card of a package that is in the bag. */
export function ProductCardSheet({
  scanData: scan,
  isDemoScan = false,
  renderCloseAnimation = false,
  onClose,
}: ProductCardProps) {
  const isVisible = Boolean(scan && Object.keys(scan).length);

  // The card keeps its content on its way out.
  const [shown, setShown] = useState<ProductScan>({});
  if (scan && isVisible && scan !== shown) setShown(scan);

  const spokenName = useSpokenName(shown);
  const { showBirthdayPicker } = useSelect(selectCheckUserRestrictedView, { scan: shown });

  const onCloseProductCard = () => onClose?.();
  function onReportPress() {
    onCloseProductCard();
    navigate(REPORT_PACKAGE, { packageId: shown.package_id });
  }

  const { cash = 0, points = 0, xp = 0, co2 = 0 } = shown;
  const details = { ...shown, value: { cash, points, xp, co2 } };
  const isOwnerCategory = shown.gpcCategory?.type === TYPES.OWNER_CATEGORY;
  return (
    <DynamicModal
      isVisible={isVisible}
      accessibilityLabel={spokenName}
      onDismiss={() => isVisible && onCloseProductCard()}
      styleContainer={[styles.container, isOwnerCategory && styles.ownerCategory]}
      backgroundStyle={isOwnerCategory && styles.ownerCategory}
      backdropToasterComponent={() => <ShoppingListToast isBackdropToast onDismiss={onCloseProductCard} />}
      handleComponent={() => (
        <View>
          {renderCloseAnimation && <SwipeDownHint onPress={onCloseProductCard} />}
          <InfoBanner
            scanData={details}
            isDemoScan={isDemoScan}
            onClose={renderCloseAnimation ? undefined : onCloseProductCard}
          />
          {!isDemoScan && <CardActions scan={shown} onReportPress={onReportPress} />}
        </View>
      )}
    >
      <View key={shown.id} style={styles.inset}>
        <BelowBrandBanner scanData={shown} />
        <CardTitleComponent scanData={details} defaultImage={DefaultProduct} isDetailsView />
        <NewProductCardsStat scan={details} isDemoScan={isDemoScan} />
        <PackageInstruction data={shown} />
        <PackageInstruction data={shown} isLegalInstruction />
        {showBirthdayPicker && <AgeRestriction scan={shown} />}
      </View>
      <Intent scan={shown} onCloseButtonPress={onCloseProductCard} />
      <RestrictedContentCard scan={shown} wrapperStyle={styles.notice} />
    </DynamicModal>
  );
}

const styles = StyleSheet.create({
  container: { padding: 0, paddingBottom: 0, borderRadius: 0 },
  ownerCategory: { backgroundColor: colors.BACKGROUND_CARD_BLUE },
  inset: { width: '100%', padding: sizes.SPACING_BASE },
  notice: { width: '100%', paddingHorizontal: sizes.SPACING_BASE, paddingBottom: sizes.SPACING_BASE },
});
