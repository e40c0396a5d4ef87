import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLastGiven } from '#/core/components/useLastGiven';
import { useSelect } from '#/core/store/useSelect';
import { selectCurrencySymbol, selectUserExchangeRate } from '#/core/user/userSelectors';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { Touchable } from '#/ui/button/Touchable';
import { Border } from '#/ui/layout/Border';
import { Icon } from '#/ui/picture/Icon';
import { Image } from '#/ui/picture/Image';
import { immutablePicture } from '#/ui/picture/immutablePicture';
import { DynamicModal } from '#/ui/sheet/DynamicModal';
import { H3, PS } from '#/ui/text/Text';
import { colors, inRow, sizes } from '#/ui/theme/theme';
import type { PartnerBrand } from '../brandFilter';
import { getPriceText } from '../getPriceText';
import { useOfferLinks } from '../useOfferLinks';
import { IconDisc } from './IconDisc';

const { lines } = messages.app.partners.partnerModal;

type Props = { isVisible: boolean; data?: PartnerBrand; onClosePress: () => void };

/** Presents a partner and what it offers. */
export function PartnerModal({ isVisible, data, onClosePress }: Props) {
  const text = useText();
  const currency = useSelect(selectCurrencySymbol);
  const rate = useSelect(selectUserExchangeRate);
  const brand = useLastGiven(data); // stays while the sheet leaves
  const { handleCouponsPress, handleCashbackPress } = useOfferLinks(brand, isVisible, onClosePress);
  if (!brand) return null;

  const { name, description, brandVouchers, cashbackBrands } = brand;
  const logo = immutablePicture(brand.image?.source);
  const couponLine = brandVouchers.length === 1 ? lines.couponSingle : lines.coupon;
  const scans = brand.code_categories?.[0]?.data;
  const limit = scans?.interval_user_scans_limit;
  return (
    <DynamicModal isVisible={isVisible} onClose={onClosePress} styleContainer={styles.sheet}>
      {logo && <Image source={logo} style={styles.logo} />}
      {name ? <H3 style={styles.centred}>{name}</H3> : null}
      {description ? <PS style={styles.centred}>{description}</PS> : null}
      <View style={styles.lines}>
        <OfferLine
          text={brand.recyclable_packages}
          icon="recycle"
          iconColor={colors.TEXT_WHITE}
          color={colors.BACKGROUND_GREEN_MEDIUM}
        />
        <OfferLine
          text={
            scans?.type_interval === 'MONTH' && text(limit === 1 ? lines.intervalSingle : lines.interval, { limit })
          }
          icon="scanner"
          color={colors.BACKGROUND_BEIGE}
        />
        <OfferLine
          text={getPriceText(brand.packageTypes, { text, rate, currency })}
          icon="tobrin"
          color={colors.BACKGROUND_WARNING_LIGHT}
        />
        <OfferLine
          text={brandVouchers.length > 0 && text(couponLine, { value: brandVouchers.length })}
          icon="coupon"
          color={colors.BACKGROUND_HIGHTLIGH_LIGHT}
          onPress={handleCouponsPress}
        />
        <OfferLine
          text={cashbackBrands.length > 0 && text(lines.cashback, { value: cashbackBrands.length })}
          icon="receipt"
          color={colors.BACKGROUND_HIGHTLIGH_LIGHT}
          onPress={handleCashbackPress}
        />
      </View>
      <Border />
      <Button variant={BUTTON_VARIANTS.QUATERNARY} onPress={onClosePress}>
        {text(messages.app.commons.navigation.close)}
      </Button>
    </DynamicModal>
  );
}

type OfferLineProps = ComponentProps<typeof IconDisc> & {
  /** Without it there is no line. */
  text?: string | false;
  onPress?: () => void;
};

/** One thing that a partner offers. */
function OfferLine({ text, onPress, ...disc }: OfferLineProps) {
  if (!text) return null;
  const Row = onPress ? Touchable : View;
  return (
    <Row onPress={onPress} style={styles.row}>
      <IconDisc {...disc} />
      <PS color={onPress && colors.TEXT_GREEN} style={styles.text}>
        {text}
      </PS>
      {onPress && <Icon name="arrow-right" size={20} color={colors.TEXT_GREEN} />}
    </Row>
  );
}

const styles = StyleSheet.create({
  sheet: { gap: sizes.SPACING_XS, paddingHorizontal: sizes.SPACING_M },
  logo: { width: 80, height: 80, borderRadius: sizes.RADIUS_L },
  centred: { textAlign: 'center' },
  lines: { alignSelf: 'stretch', gap: sizes.SPACING_S, marginVertical: sizes.SPACING_S },
  row: { ...inRow, alignSelf: 'stretch', gap: sizes.SPACING_S },
  text: { flex: 1 },
});
