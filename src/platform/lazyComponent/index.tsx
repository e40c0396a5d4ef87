import { useEffect, useState, type ComponentType, type FunctionComponent } from 'react';
import { loadWithRetries } from './loadWithRetries';

// eslint-disable-next-line @typescript-eslint/no-explicit-any -- as for React's own `lazy`, any component will do
export type AnyComponent = ComponentType<any>;

/** A component by the properties that it takes. What it draws stays open: a screen's own links may depend on its type. */
export type ComponentWith<Props> = ((props: Props) => void) | (new (props: Props) => unknown);

type PropsOf<Component> = Component extends ComponentWith<infer Props> ? Props : never;

// eslint-disable-next-line @typescript-eslint/no-explicit-any -- as above
export type LazyComponent<Props = any> = FunctionComponent<Props> & { load: () => Promise<unknown> };

type Outcome = { Component?: AnyComponent; failure?: unknown };

const Nothing = () => null;

/**
 * A component whose module loads when it is first drawn, or earlier with `load`. It is drawn as soon as that is there:
 * `Suspense` would keep its fallback on screen for a third of a second at least.
 */
export function lazyComponent<Name extends string, Module extends Record<Name, ComponentWith<never>>>(
  importModule: () => Promise<Module>,
  name: Name,
  Meanwhile: AnyComponent = Nothing,
): LazyComponent<PropsOf<Module[Name]>> {
  let known: Outcome = {};
  let loading: Promise<Outcome> | undefined;
  const load = () =>
    (loading ??= loadWithRetries(importModule).then(
      (module) => (known = { Component: module[name] as unknown as AnyComponent }),
      (failure) => (known = { failure }),
    ));

  function Lazy(props: object) {
    const [{ Component = Meanwhile, failure }, setOutcome] = useState(() => known);
    useEffect(() => void load().then(setOutcome), []);
    if (failure) throw failure;
    return <Component {...props} />;
  }
  return Object.assign(Lazy, { load }) as LazyComponent;
}
