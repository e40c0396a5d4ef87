export const median = (values: number[]) => [...values].sort((a, b) => a - b)[values.length >> 1]!;

type Row = { name: string; value: number; details?: string };

/** Prints the floor, which comes first, and how many times as much the other measures are. */
export function printTable(title: string, rows: Row[], unit = 'ms') {
  console.log(title);
  for (const { name, value, details = '' } of rows) {
    const number = `${value.toFixed(value < 10 ? 2 : 0)} ${unit}`;
    const ratio = `${(value / rows[0]!.value).toFixed(1)} ×`;
    console.log(`  ${name.padEnd(20)}${number.padStart(10)}${ratio.padStart(10)}   ${details}`.trimEnd());
  }
}
