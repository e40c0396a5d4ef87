import { useEffect, useState, type ComponentType } from 'react';

// eslint-disable-next-line @typescript-eslint/no-explicit-any -- as for React's own `lazy`, any component will do
type AnyComponent = ComponentType<any>;

export type LazyComponent = AnyComponent & { load: () => Promise<unknown> };

/** Metro adds a module that is there already: all of them on a phone, in a browser those whose script has come. */
type Importing<Module> = Promise<Module> & { _result?: Module | Promise<Module> };

const presentIn = <Module,>({ _result }: Importing<Module>) => (_result instanceof Promise ? undefined : _result);

const Nothing = () => null;

/**
 * A component whose module loads when it is first drawn, or earlier with `load`. It is drawn as soon as that is there:
 * `Suspense` would keep its fallback on screen for a third of a second at least.
 */
export function lazyComponent<Name extends string, Module extends Record<Name, AnyComponent>>(
  load: () => Promise<Module>,
  name: Name,
  Meanwhile: AnyComponent = Nothing,
): LazyComponent {
  function Lazy(props: object) {
    const [importing] = useState<Importing<Module>>(load);
    const [module, setModule] = useState(presentIn(importing));
    const [failure, setFailure] = useState<unknown>();
    useEffect(() => void importing.then(setModule, setFailure), [importing]);
    if (failure) throw failure;
    const Component = module?.[name] ?? Meanwhile;
    return <Component {...props} />;
  }
  return Object.assign(Lazy, { load });
}
