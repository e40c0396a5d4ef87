import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import type { RecycledMonth } from '#/api/records/impact';
import messages, { useText } from '#/i18n/messages';
import { Bar } from '#/ui/charts/Bar';
import { BarLabel } from '#/ui/charts/BarLabel';
import { normalizeQuantity, roundNumbers } from '#/ui/charts/numberFormat';
import { Panel } from '#/ui/panels/Panel';
import { H4, H6 } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';
import type { CurrentImpact } from '../impactSlice';
import { MonthChart } from './MonthChart';

type Props = Pick<CurrentImpact, 'recycledPackagesTotal' | 'recycledPackagesThisMonth' | 'recycledPackages'> & {
  title: string;
};

/** The packages that everybody has dropped off, month by month. */
export function RecycledPackages({ title, recycledPackagesTotal, recycledPackagesThisMonth, recycledPackages }: Props) {
  const text = useText();
  if (!recycledPackages?.length) return <Panel title={title} />;
  return (
    <Panel title={title}>
      <View style={styles.figures}>
        <Figure caption={text(messages.app.impact.tableHeader.month)} value={recycledPackagesThisMonth} />
        <Figure caption={text(messages.app.impact.total)} value={recycledPackagesTotal} />
      </View>
      <Chart data={recycledPackages} />
    </Panel>
  );
}

const Figure = ({ caption, value }: { caption: string; value?: number | null }) =>
  value ? (
    <View style={styles.figure}>
      <H6 style={styles.caption}>{caption}</H6>
      <H4>{normalizeQuantity(value)}</H4>
    </View>
  ) : null;

export function Chart({ data }: { data: RecycledMonth[] }) {
  const heights = data.map(({ value }) => roundNumbers(value));
  if (heights.some((height) => typeof height !== 'number')) return null;
  return (
    <MonthChart
      entries={data.map(({ date, value }) => ({ date, figures: value }))}
      highest={Math.max(...heights)}
      spacing={0.55}
      insetSide={21}
      isAxisBold
    >
      {(scale) =>
        heights.map((height, index) => (
          <Fragment key={index}>
            <Bar scale={scale} index={index} value={height} color={colors.BACKGROUND_GREEN_MEDIUM} />
            <BarLabel scale={scale} index={index} value={height} />
          </Fragment>
        ))
      }
    </MonthChart>
  );
}

const styles = StyleSheet.create({
  figures: { flexDirection: 'row', gap: sizes.SPACING_XS, padding: sizes.SPACING_BASE },
  figure: {
    flex: 1,
    maxWidth: '50%',
    gap: sizes.SPACING_XXS,
    padding: sizes.SPACING_S,
    borderRadius: sizes.RADIUS_M,
    backgroundColor: colors.BACKGROUND_CARD_GREEN,
  },
  caption: { textTransform: 'uppercase', color: colors.TEXT_GREY_LIGHT },
});
