/** An enumeration whose values equal their keys. */
export const keyMirror = <Key extends string>(...keys: Key[]) =>
  Object.fromEntries(keys.map((key) => [key, key])) as { readonly [Name in Key]: Name };
