import { createElement } from 'react';

/** Jest knows no `import()`, so this requires the module that the call names, as soon as the component is drawn. */
export function lazyComponent(load: () => unknown, name: string) {
  const [, path] = /import\('(.+)'\)/.exec(String(load))!;
  const Required = (props: object) => createElement(jest.requireActual(path!)[name], props);
  return Object.assign(Required, { load: async () => undefined });
}
