/** Applies the functions from left to right, each to the result of the one before. Anything else is skipped. */
export const pipe =
  <Input, Output>(...steps: unknown[]) =>
  (input: Input): Output =>
    steps.reduce((value, step) => (typeof step === 'function' ? step(value) : value), input as unknown) as Output;
