import { StyleSheet, View } from 'react-native';
import { truncateString } from '#/core/text/truncateString';
import { normalizeWeight } from '#/ui/charts/numberFormat';
import { Ring } from '#/ui/charts/Ring';
import { Panel } from '#/ui/panels/Panel';
import { Illustration } from '#/ui/picture/Illustration';
import { PS } from '#/ui/text/Text';
import { inRow, sizes } from '#/ui/theme/theme';
import { materialColor, pieSlices } from '../chartData';
import type { CurrentImpact } from '../impactSlice';

type Materials = NonNullable<CurrentImpact['recycledMaterial']>;

type Props = { title: string; subtitle: string; tableHeaders: string[]; data?: Materials };

const ROWS = 5;

/** This month's weight of each material, beside its average. */
export function RecycledMaterial({ data = [], ...panel }: Props) {
  const rows = data
    .filter(({ material }) => material)
    .slice(0, ROWS)
    .map(({ material, image, value, valueAvg }, index) => ({
      material: <MaterialComponent name={material} image={image} index={index} />,
      value,
      valueAvg,
    }));
  return (
    <Panel {...panel} tableData={rows} normalizeWeight>
      {data.length > 0 && <Pie data={data} />}
    </Panel>
  );
}

export function Pie({ data }: { data: Materials }) {
  const { slices, total } = pieSlices(data);
  return <Ring slices={slices} total={total && normalizeWeight(total)} />;
}

type MaterialProps = { name?: string; image?: string; index: number };

export const MaterialComponent = ({ name = '', image, index }: MaterialProps) => (
  <View style={styles.material}>
    <View style={[styles.dot, { backgroundColor: materialColor(index) }]} />
    {image ? <Illustration source={image} width={24} height={24} resizeMode="contain" /> : null}
    <PS numberOfLines={2} style={styles.name}>
      {truncateString(name, 25)}
    </PS>
  </View>
);

const styles = StyleSheet.create({
  material: { ...inRow, gap: sizes.SPACING_XS },
  dot: { width: 16, height: 16, borderRadius: 8 },
  name: { flexShrink: 1 },
});
