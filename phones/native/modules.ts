import type { Part } from '.';
import { findFieldMismatch, type Aliases, type Field, type Kind } from './misfit';

/** What a package's own declaration says of a native module. */
export type ModuleSpec = { methods: Record<string, { params: Field[]; returns: Kind }>; aliases: Aliases };

/** What native modules answer, by module and method; anything else gets the emptiest answer of its kind. */
export type Answers = Record<string, Record<string, unknown>>;

/** What all parts answer. A second answer for the same method would silence the first. */
export function joinAnswers(parts: Part[]): Answers {
  const joined: Answers = {};
  const all = parts.flatMap(({ modules, commands = {} }) => Object.entries({ ...modules, commands }));
  for (const [name, answers] of all) {
    const twice = Object.keys(answers).find((method) => joined[name]?.[method]);
    if (twice) throw new Error(`There are two answers for ${name}.${twice}`);
    joined[name] = { ...joined[name], ...answers };
  }
  return joined;
}

/** These have no declaration, so they take whatever they are told. */
const UNSPECIFIED =
  /^(BugsnagReactNativeEmitter|FB\w+|IntercomEventEmitter|MixpanelReactNative|(PC|RN)AppsFlyer|RN(DeviceInfo|GetRandomValues))$/;

const EMPTY: Record<string, () => unknown> = {
  Promise: async () => undefined,
  Boolean: () => false,
  String: () => '',
  Number: () => 0,
  Double: () => 0,
  Array: () => [],
  Object: () => ({}),
  GenericObject: () => ({}),
  TypeAlias: () => ({}),
  EventEmitter: () => ({ remove: () => undefined }),
};
const emptyAnswer = ({ type }: Kind) => EMPTY[type.replace('TypeAnnotation', '')]?.();

/** Hands out the native modules, and reports each call that a declaration refuses. */
export function createModules(specs: Record<string, ModuleSpec>, answers: Answers, refuse: (call: string) => void) {
  function specified(name: string, { methods, aliases }: ModuleSpec) {
    const unknown = Object.keys(answers[name] ?? {}).find(
      (method) => !(method in methods) && method !== 'getConstants',
    );
    if (unknown) throw new Error(`${name} has no ${unknown} to answer for`);
    const module: Record<string, unknown> = { getConstants: () => ({}) };
    for (const [method, { params, returns }] of Object.entries(methods)) {
      const place = `${name}.${method}`;
      module[method] = (...args: unknown[]) => {
        const values = Object.fromEntries(params.map((param, index) => [param.name, args[index]]));
        const isTooLong = args.length > params.length && `${place} gets ${args.length} arguments`;
        const complaint = isTooLong || findFieldMismatch(params, values, aliases, place);
        if (complaint) refuse(complaint);
        const answer = answers[name]?.[method] as ((...args: unknown[]) => unknown) | undefined;
        return answer ? answer(...args) : emptyAnswer(returns);
      };
    }
    return module;
  }

  const unspecified = (name: string) =>
    new Proxy(answers[name] ?? {}, {
      get: (own, member) => own[member as string] ?? (member === 'getConstants' ? () => ({}) : async () => undefined),
    });

  const made = new Map<string, unknown>();
  function moduleOf(name: string) {
    if (!made.has(name)) {
      const spec = specs[name];
      made.set(name, spec ? specified(name, spec) : UNSPECIFIED.test(name) ? unspecified(name) : null);
    }
    return made.get(name);
  }
  return new Proxy({}, { get: (_, name) => moduleOf(String(name)) });
}
