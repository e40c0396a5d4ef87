/** A new record of these fields, in this order. */
export const pick = <Source extends object, Field extends keyof Source>(source: Source, ...fields: Field[]) =>
  Object.fromEntries(fields.map((field) => [field, source[field]])) as Pick<Source, Field>;
