import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { ErrorBoundary } from '#/platform/ErrorBoundary';
import { ErrorBoundaryScreen } from './crash/ErrorBoundaryScreen';
import { VyApp } from './VyApp';

/** The app, or what takes its place when drawing it has failed. */
export const GuardedApp = ({ onFirstScreen }: { onFirstScreen: () => void }) => (
  <GestureHandlerRootView>
    <ErrorBoundary FallbackComponent={ErrorBoundaryScreen} onError={onFirstScreen}>
      <VyApp onFirstScreen={onFirstScreen} />
    </ErrorBoundary>
  </GestureHandlerRootView>
);
