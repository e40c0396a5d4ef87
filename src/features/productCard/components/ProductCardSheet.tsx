import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { DefaultProduct } from '#/assets/illustrations/DefaultProduct';
import { navigate } from '#/core/navigation/navigationService';
import { REPORT_PACKAGE } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { selectCheckUserRestrictedView } from '#/core/user/userSelectors';
import { ShoppingListToast } from '#/features/shoppingLists/components/ShoppingListToast';
import messages, { useText } from '#/i18n/messages';
import { usePrefersReducedMotion } from '#/platform/motion';
import { Touchable } from '#/ui/button/Touchable';
import { Icon } from '#/ui/picture/Icon';
import { DynamicModal } from '#/ui/sheet/DynamicModal';
import { scale } from '#/ui/theme/scaling';
import { colors, sizes } from '#/ui/theme/theme';
import { TYPES } from '../productIntents';
import type { ProductScan } from '../ProductScan';
import { useSpokenName } from '../useShownName';
import { AgeRestriction } from './AgeRestriction';
import { BrandBannerSpacer } from './BrandBanner';
import { CardActions } from './CardActions';
import { CardTitleComponent } from './CardTitleComponent';
import { InfoBanner } from './InfoBanner';
import { Intent } from './Intent';
import { NewProductCardsStat } from './NewProductCardsStat';
import { PackageInstruction } from './PackageInstruction';
import { RestrictedContentCard } from './RestrictedContentCard';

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
        <BrandBannerSpacer scanData={shown} />
        <CardTitleComponent scanData={details} defaultImage={DefaultProduct} isDetailsView />
        <NewProductCardsStat scan={details} isDemoScan={isDemoScan} />
        <PackageInstruction data={shown} onLeave={onCloseProductCard} />
        <PackageInstruction data={shown} isLegalInstruction />
        {showBirthdayPicker && <AgeRestriction scan={shown} />}
      </View>
      <Intent scan={shown} onCloseButtonPress={onCloseProductCard} />
      <RestrictedContentCard scan={shown} wrapperStyle={styles.notice} />
    </DynamicModal>
  );
}

const SIZE = scale(42);
const ROUND = { duration: 1600, easing: Easing.inOut(Easing.quad) };

/** Shows, over and over, which way a card goes. A press sends it there. */
function SwipeDownHint({ onPress }: { onPress: () => void }) {
  const text = useText();
  const isStill = usePrefersReducedMotion();
  const time = useSharedValue(isStill ? 0.5 : 0); // in the middle, since it begins and ends unseen
  useEffect(() => {
    if (isStill) return;
    time.set(withRepeat(withTiming(1, ROUND), -1));
    return () => cancelAnimation(time);
  }, [isStill, time]);
  const falling = useAnimatedStyle(() => ({
    opacity: interpolate(time.value, [0, 0.25, 0.7, 1], [0, 1, 1, 0]),
    transform: [{ translateY: interpolate(time.value, [0, 1], [-SIZE / 4, SIZE / 4]) }],
  }));
  return (
    <Touchable accessibilityLabel={text(messages.app.commons.navigation.close)} onPress={onPress} style={styles.hint}>
      <Animated.View style={falling}>
        <Icon name="arrow-down" size={SIZE} color={colors.BRAND_GREEN_MEDIUM} />
      </Animated.View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  container: { padding: 0, paddingBottom: 0, borderRadius: 0 },
  ownerCategory: { backgroundColor: colors.BACKGROUND_CARD_BLUE },
  inset: { width: '100%', padding: sizes.SPACING_BASE },
  notice: { width: '100%', paddingHorizontal: sizes.SPACING_BASE, paddingBottom: sizes.SPACING_BASE },
  hint: { position: 'absolute', zIndex: 1, top: SIZE / 4, alignSelf: 'center' },
});
