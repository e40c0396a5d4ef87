import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { createContext, use, type PropsWithChildren, type ReactNode } from 'react';

type Provide = (content: ReactNode) => ReactNode;

const Bridge = createContext<Provide>((content) => content);

/** Sheets are drawn outside their owner. `provide` gives those below it a context again that they would lose. */
export function ContextBridge({ provide, children }: PropsWithChildren<{ provide: Provide }>) {
  const provideOuter = use(Bridge);
  return <Bridge value={(content) => provideOuter(provide(content))}>{children}</Bridge>;
}

/** The content with the caller's route, navigation and all that `ContextBridge` carries over, to be drawn anywhere. */
export function useBridgedContexts(content: ReactNode) {
  const route = use(NavigationRouteContext);
  const navigation = use(NavigationContext);
  const provide = use(Bridge);
  return (
    <NavigationRouteContext value={route}>
      <NavigationContext value={navigation}>
        <Bridge value={provide}>{provide(content)}</Bridge>
      </NavigationContext>
    </NavigationRouteContext>
  );
}
