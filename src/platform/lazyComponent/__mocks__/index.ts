import { createElement } from 'react';

/** Tests of the navigators don't wait for screens: the module that `load` names is required when the screen is drawn. */
export function lazyComponent(load: () => unknown, name: string) {
  const [, path] = /(?:import|require)\(['"](.+?)['"]\)/.exec(String(load))!;
  const Required = (props: object) => createElement(jest.requireActual(path!)[name], props);
  return Object.assign(Required, { load: async () => undefined });
}
