import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PackagesMonth } from '#/api/records/impact';
import messages, { useText } from '#/i18n/messages';
import { Bar } from '#/ui/charts/Bar';
import { BarLabel } from '#/ui/charts/BarLabel';
import { Panel } from '#/ui/panels/Panel';
import { H6 } from '#/ui/text/Text';
import { colors, inRow, sizes } from '#/ui/theme/theme';
import { fillMonths } from '../chartData';
import { MonthChart } from './MonthChart';

const { addedByUsers, packagesInOurSystem, totalPackages } = messages.app.impact;

/** How many kinds of packages the service knows, and how many of them users have added. */
export function PackagesInOurSystem({ data }: { data?: PackagesMonth[] | null }) {
  const text = useText();
  const title = text(packagesInOurSystem);
  if (!data?.length) return <Panel title={title} />;
  return (
    <Panel title={title}>
      <View style={styles.legend}>
        <Key color={colors.BACKGROUND_GREY_DARK} caption={text(totalPackages)} />
        <Key color={colors.BACKGROUND_GREEN_MEDIUM} caption={text(addedByUsers)} />
      </View>
      <Chart data={data} />
    </Panel>
  );
}

const Key = ({ color, caption }: { color: string; caption: string }) => (
  <View style={styles.key}>
    <View style={[styles.dot, { backgroundColor: color }]} />
    <H6 style={styles.caption}>{caption}</H6>
  </View>
);

export function Chart({ data }: { data: PackagesMonth[] }) {
  const months = fillMonths(data).map(({ date, total, user_packages_acc: added }) => ({
    date,
    total,
    added,
    figures: `${total} / ${added}`,
  }));
  return (
    <MonthChart
      entries={months}
      highest={Math.max(...months.map(({ total, added }) => total + added))}
      spacing={0.35}
      insetSide={14}
    >
      {(scale) =>
        months.map(({ total, added }, index) => (
          <Fragment key={index}>
            <Bar scale={scale} index={index} value={total + added} color={colors.BACKGROUND_GREY_DARK} />
            <Bar scale={scale} index={index} value={added} color={colors.BACKGROUND_GREEN_MEDIUM} />
            {total > 0 && <BarLabel scale={scale} index={index} value={total} top={total + added} />}
            {total > 0 && <BarLabel scale={scale} index={index} value={added} />}
          </Fragment>
        ))
      }
    </MonthChart>
  );
}

const styles = StyleSheet.create({
  legend: { flexDirection: 'row', flexWrap: 'wrap', gap: sizes.SPACING_BASE, padding: sizes.SPACING_BASE },
  key: { ...inRow, gap: sizes.SPACING_XS },
  dot: { width: 12, height: 12, borderRadius: 6 },
  caption: { textTransform: 'uppercase', color: colors.TEXT_GREY_LIGHT },
});
