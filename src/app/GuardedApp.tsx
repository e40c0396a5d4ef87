import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { ErrorBoundary } from '#/platform/ErrorBoundary';
import { ReducedMotionSync } from '#/platform/motion';
import { ErrorBoundaryScreen } from './crash/ErrorBoundaryScreen';
import { VyApp } from './VyApp';

/** The app, or what takes its place when drawing it has failed. */
export const GuardedApp = ({ onFirstScreen, onCrash }: { onFirstScreen: () => void; onCrash: () => void }) => (
  <GestureHandlerRootView>
    <ReducedMotionSync />
    <ErrorBoundary FallbackComponent={ErrorBoundaryScreen} onError={onCrash}>
      <VyApp onFirstScreen={onFirstScreen} />
    </ErrorBoundary>
  </GestureHandlerRootView>
);
