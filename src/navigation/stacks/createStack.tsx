import { createStackNavigator, type StackNavigationOptions } from '@react-navigation/stack';
import { useEffect, useState } from 'react';
import { Platform, StyleSheet } from 'react-native';
import { colors } from '#/ui/theme/theme';
import { FramedHeader } from './ScreenFrame';
import { loadScreensAhead, screensOf } from './screensOf';
import type { StackRoutes } from './StackRoute';

/**
 * Makes the navigator of one table of routes. It begins on the first unless told otherwise. Its screens slide in at
 * their full size: a browser's own transition lets them grow, and lists would measure themselves too small.
 */
export function createStack(routes: StackRoutes, screenOptions?: StackNavigationOptions) {
  // Made when first drawn: a start shows one stack of five.
  const makeNavigator = () => {
    const { Navigator, Screen } = createStackNavigator();
    return { Navigator, screens: screensOf(routes, Screen) };
  };
  return function RouteStack({ initialRouteName }: { initialRouteName?: string }) {
    const [{ Navigator, screens }] = useState(makeNavigator);
    useEffect(() => void loadScreensAhead(Object.values(routes)), []);
    return (
      <Navigator initialRouteName={initialRouteName} screenOptions={{ ...everyScreen, ...screenOptions }}>
        {screens}
      </Navigator>
    );
  };
}

const styles = StyleSheet.create({
  card: { backgroundColor: colors.BACKGROUND_WHITE },
});

const everyScreen: StackNavigationOptions = {
  animation: 'slide_from_right',
  title: '',
  cardStyle: styles.card,
  header: (props) => <FramedHeader {...props} />,
  // As with the stack's own header.
  headerMode: Platform.OS === 'ios' ? 'float' : 'screen',
};
