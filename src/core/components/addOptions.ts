import type { ComponentType } from 'react';
import { isComponent, isWrappedComponent } from './componentKind';

// eslint-disable-next-line @typescript-eslint/no-explicit-any -- a wrapper takes components of all kinds
type AnyComponent = ComponentType<any>;

type Wrapper<Options> = (component: AnyComponent, options?: Options) => AnyComponent;

/** Lets a component wrapper be used both as `wrapper(Component)` and as `wrapper(options)(Component)`. */
export function addOptions<Options extends object>(wrapper: Wrapper<Options>) {
  function apply(component: AnyComponent): AnyComponent;
  function apply(options: Options): (component: AnyComponent) => AnyComponent;
  function apply(argument: AnyComponent | Options) {
    if (isComponent(argument) || isWrappedComponent(argument)) return wrapper(argument);
    return (component: AnyComponent) => wrapper(component, argument as Options);
  }
  return apply;
}
