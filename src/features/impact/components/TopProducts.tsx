import { StyleSheet, View } from 'react-native';
import type { TopListEntry } from '#/api/records/impact';
import { ShopDrawing } from '#/assets/illustrations/storeDrawings';
import { truncateString } from '#/core/text/truncateString';
import { Panel } from '#/ui/panels/Panel';
import { Illustration } from '#/ui/picture/Illustration';
import { PS } from '#/ui/text/Text';
import { inRow, outlined, sizes } from '#/ui/theme/theme';
import { disc } from '#/ui/theme/scaling';

/** A ranking of products or of brands. */
export const TopProducts = ({ title, data }: { title: string; data?: TopListEntry[] | null }) => (
  <Panel
    title={title}
    tableData={data?.map((entry) => ({ brand: <BrandComponent {...entry} />, rest: '' }))}
    borderStyle={styles.rule}
  />
);

export const BrandComponent = ({ data, brand }: TopListEntry) => (
  <View style={styles.brand}>
    <View style={styles.circle}>
      <Illustration source={data?.image?.source || ShopDrawing} width={40} height={40} resizeMode="contain" />
    </View>
    <PS numberOfLines={2} style={styles.name}>
      {truncateString(data?.name || brand || 'Unknown brand', 25)}
    </PS>
  </View>
);

const styles = StyleSheet.create({
  rule: { marginLeft: 64 },
  // Reaches into the empty last column.
  brand: { marginRight: -80, ...inRow, gap: sizes.SPACING_XS },
  circle: { ...disc(40), overflow: 'hidden', ...outlined },
  name: { flexShrink: 1 },
});
