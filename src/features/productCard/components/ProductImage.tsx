import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { DefaultProduct } from '#/assets/illustrations/DefaultProduct';
import { useSelect } from '#/core/store/useSelect';
import { selectCheckUserRestrictedView } from '#/core/user/userSelectors';
import { immutablePicture } from '#/ui/picture/immutablePicture';
import type { ProductScan } from '../ProductScan';
import { HiddenView } from '#/ui/blocks/HiddenView';
import { Illustration } from '#/ui/picture/Illustration';
import { circle } from '#/ui/theme/scaling';

type Props = { image?: string; scan?: ProductScan; imageStyle?: StyleProp<ViewStyle> };

/** A package's round picture, covered when the user is too young for the product. */
export function ProductImage({ image, scan, imageStyle }: Props) {
  const { isUnderAgeRestriction } = useSelect(selectCheckUserRestrictedView, { scan });
  return (
    <View style={[styles.disc, imageStyle]}>
      <Illustration source={immutablePicture(image) ?? DefaultProduct} resizeMode="cover" style={styles.picture} />
      {isUnderAgeRestriction && <HiddenView />}
    </View>
  );
}

const styles = StyleSheet.create({
  disc: { ...circle(55), overflow: 'hidden', alignItems: 'center', justifyContent: 'center' },
  picture: { width: '100%', height: '100%' },
});
