import { appState } from '../appState';

/** Done once somebody looks at the app. On Android a push can start it without a screen. */
export async function waitForForeground() {
  if (appState.current !== 'background') return;
  await new Promise<void>((resolve) => {
    const end = appState.subscribe((state) => {
      if (state !== 'active') return;
      end();
      resolve();
    });
  });
}
