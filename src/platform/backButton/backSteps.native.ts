/** A phone has a back button of its own. */
export const showBackSteps = (_count: number) => undefined;
