/** A type in a package's declaration, as React Native's code generator reads it. */
export type Kind = {
  type: string;
  /** Of a nullable one. */
  typeAnnotation?: Kind;
  /** Of an array. */
  elementType?: Kind;
  /** Of a union. */
  types?: Kind[];
  /** Of an object. */
  properties?: Field[];
  /** Of an alias. */
  name?: string;
  /** Of a literal. */
  value?: unknown;
  memberType?: string;
  options?: unknown[];
};
export type Field = { name: string; optional?: boolean; typeAnnotation: Kind };
export type Aliases = Record<string, Kind>;

const PRIMITIVES: Record<string, string> = {
  String: 'string',
  Number: 'number',
  Double: 'number',
  Float: 'number',
  Int32: 'number',
  Boolean: 'boolean',
  Function: 'function',
  GenericObject: 'object',
};

const isNothing = (value: unknown) => value === undefined || value === null;

/** Where and how a value differs from what the declaration asks for. */
function misfit({ type, ...kind }: Kind, value: unknown, aliases: Aliases, place: string): string | undefined {
  const name = type.replace('TypeAnnotation', '');
  const complaint = `${place} is ${JSON.stringify(value) ?? typeof value}, no ${kind.name ?? name}`;
  if (name === 'Nullable') return isNothing(value) ? undefined : misfit(kind.typeAnnotation!, value, aliases, place);
  if (name === 'TypeAlias') return misfit(aliases[kind.name!]!, value, aliases, place);
  if (name === 'Union') {
    return kind.types!.some((one) => !misfit(one, value, aliases, place)) ? undefined : complaint;
  }
  if (name === 'Array') {
    if (!Array.isArray(value)) return complaint;
    return value.map((item, index) => misfit(kind.elementType!, item, aliases, `${place}[${index}]`)).find(Boolean);
  }
  if (name === 'Object') {
    if (typeof value !== 'object' || !value) return complaint;
    // Some write `{string: string}` for an object with any names.
    if (kind.properties![0]?.name === 'string') return undefined;
    return findFieldMismatch(kind.properties!, value as Record<string, unknown>, aliases, place);
  }
  if (name.endsWith('Literal')) return value === kind.value ? undefined : complaint;
  if (kind.options) return kind.options.includes(value) ? undefined : complaint;
  const wanted = PRIMITIVES[name] ?? PRIMITIVES[String(kind.memberType).replace('TypeAnnotation', '')];
  return !wanted || typeof value === wanted ? undefined : complaint;
}

export function findFieldMismatch(fields: Field[], values: Record<string, unknown>, aliases: Aliases, place: string) {
  return fields
    .filter(({ name, optional }) => !optional || !isNothing(values[name]))
    .map(({ name, typeAnnotation }) => misfit(typeAnnotation, values[name], aliases, `${place}.${name}`))
    .find(Boolean);
}
