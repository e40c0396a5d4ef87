import { StyleSheet, View } from 'react-native';
import { useSelect } from '#/core/store/useSelect';
import messages, { useText } from '#/i18n/messages';
import { H6 } from '#/ui/text/Text';
import { selectBrandsForBarcodeless } from '../brandsSelectors';
import { PartnerCell } from './PartnerCell';

/** The brands whose packages are known from a photo. */
export function BarcodelessBrands() {
  const text = useText();
  const brands = useSelect(selectBrandsForBarcodeless);
  if (!brands.length) return null;
  return (
    <View>
      <H6 style={styles.heading}>{text(messages.app.scanner.barcodeless.infoSheet.brandsHeading)}</H6>
      <View style={styles.grid}>
        {brands.map((brand) => (
          <View key={brand.id} style={styles.cell}>
            <PartnerCell brand={brand} />
          </View>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  heading: { textTransform: 'uppercase' },
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { width: '25%', alignItems: 'center' },
});
