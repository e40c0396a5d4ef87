import { createStackNavigator, type StackNavigationOptions } from '@react-navigation/stack';
import { useEffect } from 'react';
import { Platform, StyleSheet } from 'react-native';
import { usePrefersReducedMotion } from '#/platform/motion';
import { VyHeaderBackButton } from '#/ui/header/VyHeaderBackButton';
import { colors } from '#/ui/theme/theme';
import { cameFromAnotherTab, stackRouter } from '../tabs/wayBack';
import { FramedHeader } from './ScreenFrame';
import { loadScreensAhead, screensOf } from './screensOf';
import type { StackRoutes } from './StackRoute';

/**
 * Makes the navigator of one table of routes. It begins on the first unless told otherwise. Its screens slide in at
 * their full size: a browser's own transition lets them grow, and lists would measure themselves too small.
 */
export function createStack(routes: StackRoutes, screenOptions?: StackNavigationOptions) {
  const { Navigator, Screen } = createStackNavigator();
  let screens: ReturnType<typeof screensOf> | undefined;
  // Made when first drawn: a start shows one stack of five.
  const getScreens = () => (screens ??= screensOf(routes, Screen));
  return function RouteStack({ initialRouteName }: { initialRouteName?: string }) {
    useEffect(() => void loadScreensAhead(Object.values(routes)), []);
    const isStill = usePrefersReducedMotion();
    return (
      <Navigator
        initialRouteName={initialRouteName}
        screenOptions={({ route }) => ({
          ...everyScreen,
          animation: routes[route.name]?.transition ?? 'slide_from_right',
          ...(isStill && atOnce),
          ...(cameFromAnotherTab(route) && standing),
          ...screenOptions,
        })}
        screenListeners={({ route, navigation }) => ({
          transitionEnd({ data }: { data?: { closing?: boolean } }) {
            // A swipe ends twice.
            if (data?.closing && cameFromAnotherTab(route) && navigation.isFocused()) navigation.goBack();
          },
        })}
        UNSTABLE_router={stackRouter}
      >
        {getScreens()}
      </Navigator>
    );
  };
}

const styles = StyleSheet.create({
  card: { backgroundColor: colors.BACKGROUND_WHITE },
});

/** From the screen's edge, in points: beyond it a finger is meant for the screen itself, a slider or the map. */
const SWIPE_BEGINS_WITHIN = 20;

const instantly = { animation: 'timing', config: { duration: 0 } } as const;

/** Without any animation a phone takes the screen below out of the layout, and its lists lose the height of their rows. */
const atOnce: StackNavigationOptions =
  Platform.OS === 'web'
    ? { animation: 'none' }
    : {
        transitionSpec: { open: instantly, close: instantly },
        headerMode: 'screen', // a floating one would follow the finger of who swipes back
      };

/** For a screen that is no step on from the one below: a swipe would show that one. */
const standing: StackNavigationOptions = { animation: 'none', headerMode: 'screen' };

const everyScreen: StackNavigationOptions = {
  gestureEnabled: Platform.OS === 'ios', // also where nothing slides
  gestureDirection: 'horizontal', // also where a screen fades in
  gestureResponseDistance: SWIPE_BEGINS_WITHIN,
  title: '',
  headerTitle: () => null, // or that would be an empty heading
  headerBackButtonDisplayMode: 'minimal', // an iPhone leaves room for a word beside the arrow, and cuts the title
  headerLeft: () => <VyHeaderBackButton />, // the stack's own shows the screen below, also where that is no way back
  cardStyle: styles.card,
  header: (props) => <FramedHeader {...props} />,
  // As with the stack's own header.
  headerMode: Platform.OS === 'ios' ? 'float' : 'screen',
};
