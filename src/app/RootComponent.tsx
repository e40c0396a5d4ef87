import { NavigationContainer } from '@react-navigation/native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { PersistGate } from 'redux-persist/integration/react';
import IntlProviderWrapper from '#/core/locale/IntlProviderWrapper';
import { navigationRef } from '#/core/navigation/navigationService';
import { splash } from '#/platform/splash';
import { createAppStore } from './createAppStore';
import { StartSplash } from './StartSplash';
import { trackRoute } from './trackRoute';
import { VyApp } from './VyApp';

const { store, persistor } = createAppStore();

export const RootComponent = () => (
  <SafeAreaProvider>
    <Provider store={store}>
      <PersistGate loading={<StartSplash />} persistor={persistor}>
        <GestureHandlerRootView>
          <NavigationContainer ref={navigationRef} onReady={splash.hide} onStateChange={trackRoute}>
            <IntlProviderWrapper>
              <VyApp />
            </IntlProviderWrapper>
          </NavigationContainer>
        </GestureHandlerRootView>
      </PersistGate>
    </Provider>
  </SafeAreaProvider>
);
