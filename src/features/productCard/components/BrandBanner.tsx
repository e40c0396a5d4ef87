import { StyleSheet, View } from 'react-native';
import { BrandBackdrop } from '#/assets/illustrations/BrandBackdrop';
import { DefaultProduct } from '#/assets/illustrations/DefaultProduct';
import { Icon } from '#/ui/picture/Icon';
import { Illustration } from '#/ui/picture/Illustration';
import { immutablePicture } from '#/ui/picture/immutablePicture';
import { colors, sizes } from '#/ui/theme/theme';
import type { ProductScan } from '../ProductScan';
import { useBannerBrand } from '../useBannerBrand';
import { PictureDisc } from './PictureDisc';

const HEIGHT = 104;
/** How far the discs hang over the lower edge. */
const OVERHANG = 30;

type Props = {
  scanData?: ProductScan;
  /** Shows at the banner's round corners. */
  bacgroundColor?: string;
};

/** The banner of a brand that works with the service: its picture, its logo, and the package. */
export function BrandBanner({ scanData = {}, bacgroundColor }: Props) {
  const brand = useBannerBrand(scanData);
  if (!brand) return null;

  const { showOnProductCard = true, background_image, image } = brand;
  const backdrop = showOnProductCard ? immutablePicture(background_image?.source) : undefined;
  const logo = showOnProductCard ? immutablePicture(image?.source) : undefined;
  return (
    <View style={{ backgroundColor: bacgroundColor }}>
      <View style={styles.banner}>
        <Illustration source={backdrop ?? <BrandBackdrop />} resizeMode="cover" style={StyleSheet.absoluteFill} />
      </View>
      <View style={styles.discs}>
        <PictureDisc source={logo ?? <Icon name="store" size={32} color={colors.MAIN_GRAY_500} />} />
        <PictureDisc source={immutablePicture(scanData.image) ?? DefaultProduct} size={48} style={styles.product} />
      </View>
    </View>
  );
}

/** First on a card that may lie under the banner: keeps the rest clear of the discs. */
export const BrandBannerSpacer = ({ scanData }: { scanData: ProductScan }) =>
  useBannerBrand(scanData) && <View style={styles.clearance} />;

const styles = StyleSheet.create({
  banner: {
    height: HEIGHT,
    overflow: 'hidden',
    marginHorizontal: 1,
    borderTopLeftRadius: sizes.RADIUS_L,
    borderTopRightRadius: sizes.RADIUS_L,
  },
  discs: { position: 'absolute', bottom: -OVERHANG, left: sizes.SPACING_BASE, flexDirection: 'row' },
  product: { marginLeft: -10 },
  clearance: { height: sizes.SPACING_M },
});
