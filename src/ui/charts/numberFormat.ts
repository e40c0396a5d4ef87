const UNITS = [
  { size: 1_000_000, quantity: 'M', weight: 'T' },
  { size: 1_000, quantity: 'K', weight: 'Kg' },
];

const unitOf = (value: number) => UNITS.find(({ size }) => value >= size);

/** Rounds to one decimal. */
export const isInteger = (value: number): number => Number(value.toFixed(1));

/** "1.3K" or "2M"; counts below a thousand stay numbers. */
export function normalizeQuantity(value: number): string | number {
  const unit = unitOf(value);
  return unit ? `${isInteger(value / unit.size)}${unit.quantity}` : isInteger(value);
}

export function normalizeWeight(grams: number): string {
  const { size, weight } = unitOf(grams) ?? { size: 1, weight: 'g' };
  return `${isInteger(grams / size)}${weight}`;
}

/** Rounds to what `normalizeQuantity` shows, for bars as high as their labels say. */
export function roundNumbers(value: number): number {
  const { size } = unitOf(value) ?? {};
  return size ? isInteger(value / size) * size : value;
}
