/** False as soon as one predicate gives exactly false; the ones after it are not asked. */
export const allPass =
  <Value>(...predicates: ((value: Value) => unknown)[]) =>
  (value: Value): boolean =>
    predicates.every((predicate) => predicate(value) !== false);
