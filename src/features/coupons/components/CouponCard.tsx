import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import type { Voucher } from '#/api/records/voucher';
import { TAG_SIZE, TAG_TYPE } from '#/core/constants';
import { ASPECT_RATIO_16_9 } from '#/core/limits';
import { CartToggle } from '#/features/cashback/components/CartToggle';
import { Touchable } from '#/ui/button/Touchable';
import { CardTag } from '#/ui/cardTag/CardTag';
import { Image, type RemotePicture } from '#/ui/picture/Image';
import { colors, sizes } from '#/ui/theme/theme';
import { useCardLabel, useStatusTexts, type CardStatus } from '../cardStatus';
import { PriceTag } from './PriceTag';
import { ShadedTitle, TitleShade } from './TitleShade';

type Props = CardStatus & {
  image?: RemotePicture | null;
  imageBrandLogo?: RemotePicture | null;
  textTitle?: string;
  /** A cashback coupon gets a button for the cart. */
  voucherData?: Voucher;
  /** The store's tab that shows the card, for the cart's events. */
  tab?: string;
  styleWrapper?: StyleProp<ViewStyle>;
  /** Also called while the card is disabled. */
  onPress?: () => void;
};

const CART_BUTTON = 32;

/** One coupon in a list, as wide as its place. */
export function CouponCard({
  image,
  imageBrandLogo,
  textTitle,
  voucherData,
  tab,
  styleWrapper,
  onPress,
  ...status
}: Props) {
  const label = useCardLabel(textTitle, status);
  const { redeemed, soldOut, fewLeft, expiresSoon, availableAgain } = useStatusTexts(status);
  const hasCart = voucherData?.couponMethod === 'receipt' && !status.soldOut;
  const tag = (tagText?: string) => ({ tagText, isVisible: tagText });
  const hint = (tagText?: string) => ({ ...tag(tagText), tagSize: TAG_SIZE.SMALL });

  return (
    <View style={styleWrapper}>
      <Touchable accessibilityLabel={label} activeOpacity={0.8} onPress={onPress} style={styles.card}>
        {image?.uri ? <Image source={image} style={[styles.picture, status.disabled && styles.dimmed]} /> : null}
        <TitleShade>
          <ShadedTitle>{textTitle}</ShadedTitle>
          <View style={styles.hints}>
            <CardTag tagType={TAG_TYPE.FEW_LEFT} {...hint(fewLeft)} />
            <CardTag tagType={TAG_TYPE.EXPIRE_SOON} {...hint(expiresSoon)} />
            <CardTag tagType={TAG_TYPE.AVAILABLE_AGAIN} {...hint(availableAgain)} />
          </View>
        </TitleShade>
        {imageBrandLogo?.uri ? <Image source={imageBrandLogo} style={styles.logo} /> : null}
        <View style={styles.tags}>
          <View style={hasCart && styles.besideCart}>
            <PriceTag {...status} />
          </View>
          <CardTag tagType={TAG_TYPE.REDEEMED} {...tag(redeemed)} />
          <CardTag tagType={TAG_TYPE.SOLD_OUT} {...tag(soldOut)} />
        </View>
      </Touchable>
      {hasCart && <CartToggle voucher={voucherData} tab={tab} style={styles.cart} />}
    </View>
  );
}

const corner = { position: 'absolute', top: sizes.SPACING_BASE } as const;

const styles = StyleSheet.create({
  card: {
    aspectRatio: ASPECT_RATIO_16_9,
    overflow: 'hidden',
    borderRadius: sizes.RADIUS_L,
    backgroundColor: colors.BACKGROUND_GREY_MEDIUM,
  },
  picture: { position: 'absolute', width: '100%', height: '100%' },
  dimmed: { opacity: 0.5 },
  logo: { ...corner, left: sizes.SPACING_BASE, width: 48, height: 48, borderRadius: 10 },
  tags: { ...corner, right: sizes.SPACING_BASE, alignItems: 'flex-end' },
  besideCart: { minHeight: CART_BUTTON + sizes.SPACING_XXS, marginRight: CART_BUTTON + sizes.SPACING_XS },
  cart: { ...corner, right: sizes.SPACING_BASE, width: CART_BUTTON, height: CART_BUTTON },
  hints: { flexDirection: 'row', flexWrap: 'wrap', gap: sizes.SPACING_XXS, marginTop: 2 },
});
