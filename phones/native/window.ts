// Follows DeviceInfoModule.kt, ReactRootView.java, RCTDeviceInfo.mm
import type { PartContext } from '.';
import type { Insets } from '../layout/layOut';

type Size = { width: number; height: number };

/** The app's window. Others may stand beside it on the display. */
export function createWindow({ phone, views, parts, emit }: PartContext) {
  const { platform, screen } = phone;
  let hasScreen = !phone.startsInBackground;

  function dimensions() {
    const { width, height, scale, insets, display = { width, height } } = screen;
    // Without a window of its own, an app has Android's screen between the bars.
    const bars = platform === 'android' && !hasScreen ? insets.top + insets.bottom : 0;
    const look = { scale, fontScale: 1 };
    return { window: { width, height: height - bars, ...look }, screen: { ...display, ...look } };
  }
  const tell = () => emit('didUpdateDimensions', dimensions());

  return {
    modules: {
      DeviceInfo: { getConstants: () => ({ Dimensions: dimensions() }) },
      RNCSafeAreaContext: {
        getConstants: () => {
          const { width, height, insets } = screen;
          const isKnown = hasScreen || platform === 'ios';
          return { initialWindowMetrics: isKnown ? { insets, frame: { x: 0, y: 0, width, height } } : null };
        },
      },
    },
    /** Android measures its window once there is one. */
    measure() {
      hasScreen = true;
      tell();
    },
    /** A fold closes, a tablet is turned, or another app comes beside this one, which then has a part of the `display`. */
    resize(next: Size & { insets?: Insets; display?: Size }) {
      Object.assign(screen, { display: undefined }, next);
      views.settleSoon();
      for (const { onResize } of parts) onResize?.();
      tell();
    },
  };
}
