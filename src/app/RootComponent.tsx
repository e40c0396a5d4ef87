// The reporter is there before anything that could fail.
import './startCrashReporter';
import '#/platform/pageCommands';
import { useEffect, useState } from 'react';
import { LogBox } from 'react-native';
import { Provider } from 'react-redux';
import { AppActions } from '#/core/app/appSlice';
import { selectLocale } from '#/core/appSettings/appSettingsSelectors';
import IntlProviderWrapper from '#/core/locale/IntlProviderWrapper';
import { isLoggedIn } from '#/core/user/userSelectors';
import { loadLanguage } from '#/i18n/loadLanguage';
import { setIntl } from '#/i18n/messages';
import { allowRecordsInRoutes } from '#/navigation/allowRecordsInRoutes';
import { loadFonts, useAreFontsReady } from '#/platform/fonts';
import { listenToKeys } from '#/platform/keys';
import { lazyComponent } from '#/platform/lazyComponent';
import { loadWithRetries } from '#/platform/lazyComponent/loadWithRetries';
import { localization } from '#/platform/localization';
import { splash } from '#/platform/splash';
import { SafeAreaProvider } from '#/platform/safeArea';
import { createAppStore } from './createAppStore';
import { noteRootMounted } from './start/outsideEvents';
import { StartSplash } from './StartSplash';

LogBox.ignoreAllLogs();
allowRecordsInRoutes();
splash.hold();
listenToKeys();

// Both come while the store is made and the splash is drawn.
const GuardedApp = lazyComponent(() => import('./GuardedApp'), 'GuardedApp');
void GuardedApp.load();
loadFonts();

const { store, persistor } = createAppStore();

/** Workflows have something to say before the first screen is drawn, with which the text provider begins. */
async function loadTextsForWorkflows() {
  const locale = selectLocale()(store.getState());
  localization.declareLanguage(locale); // a browser asks for it once, when it has read the page
  const language = await loadLanguage(locale);
  if (language && selectLocale()(store.getState()) === locale) setIntl(language);
}
loadTextsForWorkflows().catch(() => undefined);

// Who comes back signed in begins on the scanner.
if (isLoggedIn()(store.getState())) void loadWithRetries(() => import('#/features/scanner/screens/Scanner'));

export function RootComponent() {
  const hasFonts = useAreFontsReady();
  const [hasScreen, setHasScreen] = useState(false);
  const onFirstScreen = () => setHasScreen(true);
  function onCrash() {
    onFirstScreen();
    store.dispatch(AppActions.drawingFailed());
    // Who leaves the app as soon as they see it would begin with the same crash.
    persistor.flush();
  }
  useEffect(noteRootMounted, []);
  return (
    <SafeAreaProvider>
      <Provider store={store}>
        <IntlProviderWrapper>
          <StartSplash isOver={hasScreen} />
          {hasFonts && <GuardedApp onFirstScreen={onFirstScreen} onCrash={onCrash} />}
        </IntlProviderWrapper>
      </Provider>
    </SafeAreaProvider>
  );
}
