/**
 * Makes a selector's factory, `shared(() => createSelector(…))`, which gives everybody the same one: a list is worked out
 * once, not by each component that reads it.
 */
export function shared<Selector>(make: () => Selector) {
  let selector: Selector | undefined;
  return () => (selector ??= make());
}
