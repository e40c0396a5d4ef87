type Options = {
  width: number;
  height: number;
  /** Left free above the highest bar and below all of them. */
  insetTop?: number;
  insetBottom?: number;
  /** The share of the way from one bar to the next that stays free. */
  spacing: number;
  highest: number;
  count: number;
};

/** Where the bars of a chart stand, and how high values reach. */
export function barScale({ width, height, insetTop = 0, insetBottom = 0, spacing, highest, count }: Options) {
  const step = width / (count - spacing);
  const floor = height - insetBottom;
  return {
    x: (index: number) => step * index,
    y: (value: number) => (highest ? floor - (value / highest) * (floor - insetTop) : floor),
    bandwidth: step * (1 - spacing),
    floor,
  };
}

export type BarScale = ReturnType<typeof barScale>;
