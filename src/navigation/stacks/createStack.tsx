import { createStackNavigator, type StackNavigationOptions } from '@react-navigation/stack';
import { screensOf } from './screensOf';
import type { StackRoute } from './StackRoute';
import { WhileLoading } from './WhileLoading';

/** Makes the navigator of one table of routes. It begins on the first unless told otherwise. */
export function createStack(routes: StackRoute[], screenOptions?: StackNavigationOptions) {
  const { Navigator, Screen } = createStackNavigator();
  const screens = screensOf(routes, Screen);
  return function RouteStack({ initialRouteName }: { initialRouteName?: string }) {
    return (
      <Navigator
        initialRouteName={initialRouteName}
        screenOptions={{ animation: 'default', headerTitle: '', ...screenOptions }}
        screenLayout={WhileLoading}
      >
        {screens}
      </Navigator>
    );
  };
}
