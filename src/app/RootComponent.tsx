import { NavigationContainer } from '@react-navigation/native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { PersistGate } from 'redux-persist/integration/react';
import IntlProviderWrapper from '#/core/locale/IntlProviderWrapper';
import { navigationRef } from '#/core/navigation/navigationService';
import { splash } from '#/platform/splash';
import { useFonts } from '#/ui/theme/useFonts';
import { createAppStore } from './createAppStore';
import { StartSplash } from './StartSplash';
import { trackRoute } from './trackRoute';
import { VyApp } from './VyApp';

const { store, persistor } = createAppStore();

export function RootComponent() {
  const hasFonts = useFonts();
  return (
    <SafeAreaProvider>
      <Provider store={store}>
        <PersistGate persistor={persistor}>
          {(isRestored) =>
            isRestored && hasFonts ? (
              <GestureHandlerRootView>
                <NavigationContainer ref={navigationRef} onReady={splash.hide} onStateChange={trackRoute}>
                  <IntlProviderWrapper>
                    <VyApp />
                  </IntlProviderWrapper>
                </NavigationContainer>
              </GestureHandlerRootView>
            ) : (
              <StartSplash />
            )
          }
        </PersistGate>
      </Provider>
    </SafeAreaProvider>
  );
}
