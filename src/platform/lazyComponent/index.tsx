import { useEffect, useState, type ComponentType } from 'react';
import { loadPatiently } from './loadPatiently';

// eslint-disable-next-line @typescript-eslint/no-explicit-any -- as for React's own `lazy`, any component will do
type AnyComponent = ComponentType<any>;

export type LazyComponent = AnyComponent & { load: () => Promise<unknown> };

type Outcome = { Component?: AnyComponent; failure?: unknown };

const Nothing = () => null;

/**
 * A component whose module loads when it is first drawn, or earlier with `load`. It is drawn as soon as that is there:
 * `Suspense` would keep its fallback on screen for a third of a second at least.
 */
export function lazyComponent<Name extends string, Module extends Record<Name, AnyComponent>>(
  importModule: () => Promise<Module>,
  name: Name,
  Meanwhile: AnyComponent = Nothing,
): LazyComponent {
  let known: Outcome = {};
  let loading: Promise<Outcome> | undefined;
  const load = () =>
    (loading ??= loadPatiently(importModule).then(
      (module) => (known = { Component: module[name] }),
      (failure) => (known = { failure }),
    ));

  function Lazy(props: object) {
    const [{ Component = Meanwhile, failure }, setOutcome] = useState(() => known);
    useEffect(() => void load().then(setOutcome), []);
    if (failure) throw failure;
    return <Component {...props} />;
  }
  return Object.assign(Lazy, { load });
}
