// The reporter is there before anything that could fail.
import './startCrashReporter';
import { NavigationContainer } from '@react-navigation/native';
import { LogBox } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { PersistGate } from 'redux-persist/integration/react';
import IntlProviderWrapper from '#/core/locale/IntlProviderWrapper';
import { navigationRef } from '#/core/navigation/navigationService';
import { ErrorBoundary } from '#/platform/ErrorBoundary';
import { splash } from '#/platform/splash';
import { useFonts } from '#/ui/theme/useFonts';
import { createAppStore } from './createAppStore';
import { ErrorBoundaryScreen } from './crash/ErrorBoundaryScreen';
import { StartSplash } from './StartSplash';
import { trackRoute } from './trackRoute';
import { VyApp } from './VyApp';

LogBox.ignoreAllLogs();

const { store, persistor } = createAppStore();

export function RootComponent() {
  const hasFonts = useFonts();
  return (
    <SafeAreaProvider>
      <Provider store={store}>
        <StartSplash />
        <PersistGate persistor={persistor}>
          {(isRestored) =>
            isRestored &&
            hasFonts && (
              <GestureHandlerRootView>
                <NavigationContainer
                  ref={navigationRef}
                  documentTitle={{ enabled: false }}
                  onReady={splash.hide}
                  onStateChange={trackRoute}
                >
                  <IntlProviderWrapper>
                    <ErrorBoundary FallbackComponent={ErrorBoundaryScreen}>
                      <VyApp />
                    </ErrorBoundary>
                  </IntlProviderWrapper>
                </NavigationContainer>
              </GestureHandlerRootView>
            )
          }
        </PersistGate>
      </Provider>
    </SafeAreaProvider>
  );
}
