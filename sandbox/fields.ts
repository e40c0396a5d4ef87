import type { FastifyTypeProvider } from 'fastify';

type Kinds = {
  text: string;
  number: number;
  flag: boolean;
  record: Record<string, unknown>;
  texts: string[];
  records: Record<string, unknown>[];
};
type Kind = keyof Kinds;
type Spec = Record<string, Kind | `${Kind}?`>;

type Shape<S extends Spec> = {
  [Name in keyof S as S[Name] extends Kind ? Name : never]: Kinds[S[Name] & Kind];
} & {
  [Name in keyof S as S[Name] extends Kind ? never : Name]?: S[Name] extends `${infer K extends Kind}?`
    ? Kinds[K]
    : never;
};

type FieldsSchema<S extends Spec> = {
  type: 'object';
  required: string[];
  additionalProperties: false;
  properties: object;
  /** For the types alone. */
  spec?: S;
};

const SCHEMAS: Record<Kind, object> = {
  text: { type: 'string' },
  number: { type: 'number' },
  flag: { type: 'boolean' },
  record: { type: 'object' },
  texts: { type: 'array', items: { type: 'string' } },
  records: { type: 'array', items: { type: 'object' } },
};

/**
 * What a route asks of a body or a query, `fields({ email: 'text', code: 'text?' })`. Fastify checks the request
 * against it and drops all other fields, and the route's request has its types.
 */
export function fields<const S extends Spec>(spec: S): FieldsSchema<S> {
  const names = Object.keys(spec);
  return {
    type: 'object',
    required: names.filter((name) => !spec[name]!.endsWith('?')),
    additionalProperties: false,
    properties: Object.fromEntries(names.map((name) => [name, SCHEMAS[spec[name]!.replace('?', '') as Kind]])),
  };
}

export interface FieldsProvider extends FastifyTypeProvider {
  validator: this['schema'] extends FieldsSchema<infer S> ? Shape<S> : unknown;
}
