// The reporter is there before anything that could fail.
import './startCrashReporter';
import '#/platform/lazyComponent/laterScripts';
import { NavigationContainer } from '@react-navigation/native';
import { LogBox } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { PersistGate } from 'redux-persist/integration/react';
import IntlProviderWrapper from '#/core/locale/IntlProviderWrapper';
import { navigationRef } from '#/core/navigation/navigationService';
import { lazyComponent } from '#/platform/lazyComponent';
import { splash } from '#/platform/splash';
import { loadFonts, useFonts } from '#/ui/theme/useFonts';
import { createAppStore } from './createAppStore';
import { StartSplash } from './StartSplash';
import { trackRoute } from './trackRoute';

LogBox.ignoreAllLogs();

// Both come while the store is made and the splash is drawn.
const GuardedApp = lazyComponent(() => import('./GuardedApp'), 'GuardedApp');
void GuardedApp.load();
loadFonts();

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
              <NavigationContainer
                ref={navigationRef}
                documentTitle={{ enabled: false }}
                onReady={splash.hide}
                onStateChange={trackRoute}
              >
                <IntlProviderWrapper>
                  <GuardedApp />
                </IntlProviderWrapper>
              </NavigationContainer>
            )
          }
        </PersistGate>
      </Provider>
    </SafeAreaProvider>
  );
}
