export type Slice = { key: string; value: number; color: string; label: string };

const LABEL_RADIUS = 96;

/** The room that a share like "18%" takes. */
const LABEL_BOX = { width: 20, height: 11 };

type Point = { x: number; y: number };

/** The point at a share of the way round, which begins at the top. */
export const pointAt = (share: number, radius: number): Point => ({
  x: radius * Math.sin(2 * Math.PI * share),
  y: -radius * Math.cos(2 * Math.PI * share),
});

const areTooClose = (one: Point, other: Point) =>
  Math.abs(one.x - other.x) < LABEL_BOX.width && Math.abs(one.y - other.y) < LABEL_BOX.height;

const sumOf = (slices: Slice[]) => slices.reduce((sum, { value }) => sum + value, 0);

/** Where each slice begins and ends, and has its label. Of thin neighbours only the larger have room for one. */
export function ringArcs(slices: Slice[]) {
  const whole = sumOf(slices);
  const arcs = slices.map((slice, index) => {
    const start = sumOf(slices.slice(0, index)) / whole;
    const end = start + slice.value / whole;
    return { ...slice, start, end, labelAt: pointAt((start + end) / 2, LABEL_RADIUS) };
  });
  const labelled: typeof arcs = [];
  for (const arc of [...arcs].sort((one, other) => other.value - one.value)) {
    if (!labelled.some(({ labelAt }) => areTooClose(labelAt, arc.labelAt))) labelled.push(arc);
  }
  return arcs.map((arc) => ({ ...arc, label: labelled.includes(arc) ? arc.label : '' }));
}
