// Follows AppStateModule.kt, RCTAppState.mm
import type { PartContext } from '.';

type State = 'active' | 'inactive' | 'background';

/** How long the user looks at what the system shows, in milliseconds. */
const LOOK = 1000;

/** Whether the app is in front, and what the system tells it of that. */
export function createAppState({ phone: { platform, startsInBackground }, parts, clock, emit }: PartContext) {
  let state: State = startsInBackground ? 'background' : 'active';

  function turn(next: State) {
    if (state === next) return;
    state = next;
    if (next === 'background') for (const { onLeave } of parts) onLeave?.();
    emit('appStateDidChange', { app_state: next });
  }
  return {
    modules: {
      AppState: {
        getConstants: () => ({ initialAppState: state }),
        getCurrentAppState: (tell: (now: object) => void) => tell({ app_state: state }),
      },
    },
    now: () => state,
    turn,
    /**
     * Something of the system's lies over the app. Meanwhile Android has it in the background, and answers when that is
     * over. An iPhone doesn't wait.
     */
    async cover(duration = LOOK) {
      const isAndroid = platform === 'android';
      turn(isAndroid ? 'background' : 'inactive');
      await new Promise<void>((end) => void clock.add(end, duration));
      if (isAndroid) turn('active');
      else clock.add(() => turn('active'));
    },
  };
}
