import { createStackNavigator } from '@react-navigation/stack';
import { selectIsAppReady, selectIsAppStateLoaded } from '#/core/app/appSelectors';
import { useSelect } from '#/core/store/useSelect';
import { DashboardMain } from '#/features/dashboard/screens/DashboardMain';

const Stack = createStackNavigator();

/** Draws the navigation once the saved state is back and the service has answered. */
export function VyApp() {
  const isLoaded = useSelect(selectIsAppStateLoaded);
  const isReady = useSelect(selectIsAppReady);
  return isLoaded && isReady ? (
    <Stack.Navigator screenOptions={{ headerShown: false }}>
      <Stack.Screen name="DashboardMain" component={DashboardMain} />
    </Stack.Navigator>
  ) : null;
}
