import type { AnyComponent } from '..';

/** The screens that a test wants to see, by their names. */
export const drawn: Record<string, AnyComponent> = {};

/** Tests of the navigators look at routes and headers: every other screen is there at once, and empty. */
export const lazyComponent = (_importModule: unknown, name: string) =>
  Object.assign(
    (props: object) => {
      const Screen = drawn[name];
      return Screen ? <Screen {...props} /> : null;
    },
    { load: async () => undefined },
  );
