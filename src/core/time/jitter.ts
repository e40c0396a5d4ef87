/**
 * Up to that many milliseconds, as chance has it: what all phones would do in the same second, each does in one of its own.
 */
export const jitter = (milliseconds: number) => Math.random() * milliseconds;
