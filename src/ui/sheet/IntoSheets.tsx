import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { createContext, use, type PropsWithChildren, type ReactNode } from 'react';

type Provide = (content: ReactNode) => ReactNode;

const Carried = createContext<Provide>((content) => content);

/** Sheets are drawn outside their owner. `provide` gives those below it a context again that they would lose. */
export function IntoSheets({ provide, children }: PropsWithChildren<{ provide: Provide }>) {
  const provideOuter = use(Carried);
  return <Carried value={(content) => provideOuter(provide(content))}>{children}</Carried>;
}

/** The content with the caller's route, navigation and all that `IntoSheets` carries, to be drawn anywhere. */
export function useCarriedContexts(content: ReactNode) {
  const route = use(NavigationRouteContext);
  const navigation = use(NavigationContext);
  const provide = use(Carried);
  return (
    <NavigationRouteContext value={route}>
      <NavigationContext value={navigation}>
        <Carried value={provide}>{provide(content)}</Carried>
      </NavigationContext>
    </NavigationRouteContext>
  );
}
