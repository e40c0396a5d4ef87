import { Suspense } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { ErrorBoundary } from '#/platform/ErrorBoundary';
import { ErrorBoundaryScreen } from './crash/ErrorBoundaryScreen';
import { SplashWithTrouble } from './StartSplash';
import { VyApp } from './VyApp';

/** The app, or what takes its place when drawing it has failed, or when a browser has lost a part of it. */
export const GuardedApp = ({ onCrash }: { onCrash: () => void }) => (
  <GestureHandlerRootView>
    <ErrorBoundary FallbackComponent={ErrorBoundaryScreen} onError={onCrash}>
      <Suspense fallback={<SplashWithTrouble />}>
        <VyApp />
      </Suspense>
    </ErrorBoundary>
  </GestureHandlerRootView>
);
