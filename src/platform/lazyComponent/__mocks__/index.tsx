/** Tests of the navigators look at routes and headers: every screen is there at once, and empty. */
export const lazyComponent = () => Object.assign(() => null, { load: async () => undefined });
