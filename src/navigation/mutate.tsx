import type { ComponentType } from 'react';

// eslint-disable-next-line @typescript-eslint/no-explicit-any -- the navigator hands each screen its own route
export type ScreenComponent = ComponentType<any>;

/** The screen with properties that win over those of the navigator. */
export function mutate(Screen: ScreenComponent, fixedProperties: object): ScreenComponent {
  return function ScreenWithProperties(props: object) {
    return <Screen {...props} {...fixedProperties} />;
  };
}
