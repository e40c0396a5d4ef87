import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { configureStore } from '@reduxjs/toolkit';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { reducers } from '#/app/reducers';
import IntlProviderWrapper from '#/core/locale/IntlProviderWrapper';
import { listenToKeys } from '#/platform/keys';
import { splash } from '#/platform/splash';
import { SheetHost } from '#/ui/sheet/SheetHost';
import { Scene } from './Scene';

listenToKeys();
splash.hide();

const Stack = createStackNavigator();
const store = configureStore({ reducer: reducers });

/** The kit without the app, for what only a browser shows. `?scene=name` chooses what is drawn. */
export const RootComponent = () => (
  <SafeAreaProvider>
    <Provider store={store}>
      <NavigationContainer>
        <IntlProviderWrapper>
          <GestureHandlerRootView>
            <SheetHost>
              <Stack.Navigator screenOptions={{ headerShown: false }}>
                <Stack.Screen name="Owner" component={Scene} />
              </Stack.Navigator>
            </SheetHost>
          </GestureHandlerRootView>
        </IntlProviderWrapper>
      </NavigationContainer>
    </Provider>
  </SafeAreaProvider>
);
