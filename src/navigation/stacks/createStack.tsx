import { createStackNavigator, type StackNavigationOptions } from '@react-navigation/stack';
import { StyleSheet } from 'react-native';
import { colors } from '#/ui/theme/theme';
import { screensOf } from './screensOf';
import type { StackRoute } from './StackRoute';

/** Makes the navigator of one table of routes. It begins on the first unless told otherwise. */
export function createStack(routes: StackRoute[], screenOptions?: StackNavigationOptions) {
  const { Navigator, Screen } = createStackNavigator();
  const screens = screensOf(routes, Screen);
  return function RouteStack({ initialRouteName }: { initialRouteName?: string }) {
    return (
      <Navigator
        initialRouteName={initialRouteName}
        screenOptions={{ animation: 'default', title: '', cardStyle: styles.card, ...screenOptions }}
      >
        {screens}
      </Navigator>
    );
  };
}

const styles = StyleSheet.create({
  card: { backgroundColor: colors.BACKGROUND_WHITE },
});
