import { snakeCase } from '../text/snakeCase';

/** `getBalanceSuccess` → `GET_BALANCE_SUCCESS`, as `actionSet` names it at run time. */
export type UpperSnake<Name extends string, Done extends string = ''> = Name extends `${infer Char}${infer Rest}`
  ? UpperSnake<Rest, `${Done}${Char extends Lowercase<Char> ? Uppercase<Char> : `_${Char}`}`>
  : Done;

// eslint-disable-next-line @typescript-eslint/no-explicit-any -- a bound: each creator keeps its own argument types
export type ActionDefinitions = Record<string, (...args: any[]) => object>;

export type Creator<Type extends string, Define extends ActionDefinitions[string]> = ((
  ...args: Parameters<Define>
) => { type: Type } & ReturnType<Define>) & { type: Type };

declare const ASKING: unique symbol;

/** Marks the action of a request, which has a success of its own. The mark is for the type check alone. */
export type RequestMark = { readonly [ASKING]: true };

export type ActionSet<Prefix extends string, Definitions extends ActionDefinitions> = {
  actions: {
    [Name in keyof Definitions & string]: Creator<
      `${Prefix}${UpperSnake<Name>}`,
      `${Name}Success` extends keyof Definitions
        ? (...args: Parameters<Definitions[Name]>) => ReturnType<Definitions[Name]> & RequestMark
        : Definitions[Name]
    >;
  };
  types: {
    [Name in keyof Definitions & string as UpperSnake<Name>]: `${Prefix}${UpperSnake<Name>}`;
  };
};

const SUCCESS = '_SUCCESS';
const requests = new Set<string>();

/** Whether the action of this type asks for something: it has a success of its own. */
export const isRequest = (type: string) => requests.has(type);

/** Turns plain functions into the action creators and type constants of one slice. */
export function actionSet<const Prefix extends string, Definitions extends ActionDefinitions>(
  prefix: Prefix,
  definitions: Definitions,
): ActionSet<Prefix, Definitions> {
  const actions: Record<string, unknown> = {};
  for (const name of Object.keys(definitions)) {
    const define = definitions[name]!;
    const type = prefix + snakeCase(name).toUpperCase();
    const create = (...args: unknown[]) => ({ type, ...define(...args) });
    create.type = type;
    // By this a workflow's `take` knows it from a condition, which every action would meet.
    create.toString = () => type;
    if (type.endsWith(SUCCESS)) requests.add(type.slice(0, -SUCCESS.length));
    actions[name] = create;
  }
  // A slice has dozens of types, which hardly anybody asks for by name.
  const types = new Proxy({}, { get: (_none, key) => prefix + String(key) });
  return { actions, types } as ActionSet<Prefix, Definitions>;
}
