import type { AnyComponent } from '#/platform/lazyComponent';

type Props = { route: { params?: object } };

/** The screen as a navigator takes it: with fixed properties, and over them the parameters of its route. */
export const mutate = (Screen: AnyComponent, fixedProperties?: object) =>
  function ScreenWithProperties({ route }: Props) {
    return <Screen {...fixedProperties} {...route.params} />;
  };
