import { lazy, type ComponentType, type LazyExoticComponent } from 'react';

// eslint-disable-next-line @typescript-eslint/no-explicit-any -- as for `lazy`: any component will do
type AnyComponent = ComponentType<any>;

export type LazyComponent<Component extends AnyComponent = AnyComponent> = LazyExoticComponent<Component> & {
  load: () => Promise<unknown>;
};

/** Metro adds a module that is there already: all of them on a phone, in a browser those whose script has come. */
type Importing<Module> = Promise<Module> & { _result?: Module | Promise<Module> };

/** Answers while it is asked, so that React draws the component at once and not an empty place first. */
const atOnce = <Value>(value: Value) => ({ then: (take: (value: Value) => void) => take(value) }) as Promise<Value>;

/** A component whose module loads when it is first drawn, or earlier with `load`. */
export function lazyComponent<Name extends string, Module extends Record<Name, AnyComponent>>(
  load: () => Promise<Module>,
  name: Name,
): LazyComponent<Module[Name]> {
  const pick = (module: Module) => ({ default: module[name] });
  const Lazy = lazy(() => {
    const importing: Importing<Module> = load();
    const { _result: present } = importing;
    return present && !(present instanceof Promise) ? atOnce(pick(present)) : importing.then(pick);
  });
  return Object.assign(Lazy, { load });
}
