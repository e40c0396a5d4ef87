import type { PackagesMonth } from '#/api/records/impact';
import { dayjs } from '#/core/dates/dayjs';
import type { Slice } from '#/ui/charts/ringArcs';
import { colors } from '#/ui/theme/theme';

/** The recycled materials take these in turn. */
export const materialColors = [
  colors.BRAND_GREEN_MEDIUM,
  colors.BRAND_BLUE,
  colors.BRAND_RED,
  colors.BRAND_YELLOW,
  colors.BRAND_GREEN_DARK,
  colors.BRAND_PURPLE,
  colors.BRAND_PINK,
  colors.BRAND_BEIGE,
  colors.BRAND_BLACK,
] as const;

export const materialColor = (position: number): string => materialColors[position % materialColors.length]!;

/** Slices too thin to see make way for one of 1 %, which the first slice pays for. */
export function pieSlices(materials: { value?: number | null }[]): { total: number; slices: Slice[] } {
  const all = materials.flatMap(({ value }, index) =>
    value ? { key: `pie-${index}`, value, color: materialColor(index) } : [],
  );
  const total = all.reduce((sum, { value }) => sum + value, 0);
  const percent = total / 100;
  const shown = all.some(({ value }) => value < percent)
    ? all
        .filter(({ value }) => value > percent)
        .map((slice, index) => (index ? slice : { ...slice, value: slice.value - percent }))
        .concat({ key: 'pie-others', value: percent, color: 'orange' })
    : all;
  const labelOf = (value: number) => (value < percent ? '' : `${Math.round((value * 100) / total)}%`);
  return { total, slices: shown.map((slice) => ({ ...slice, label: labelOf(slice.value) })) };
}

const MONTHS = 5;

/** Puts empty months in front of a short list. */
export function fillMonths(months: PackagesMonth[]): PackagesMonth[] {
  const missing = MONTHS - months.length;
  const earlier = Array.from({ length: missing }, (_, index) => ({
    date: dayjs(months[0]?.date)
      .subtract(missing - index, 'month')
      .format('YYYY-MM'),
    total: 0,
    user_packages_acc: 0,
  }));
  return [...earlier, ...months];
}
