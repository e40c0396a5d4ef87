import { useIsFocused, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent, type FunctionComponent } from 'react';
import { getValueFromPath } from '#/core/data/getValueFromPath';
import { deviceFacts } from '#/platform/deviceFacts';
import type { ComponentWith } from '#/platform/lazyComponent';
import { statusBar } from '#/platform/statusBar';
import { colors } from './theme/theme';

export type StatusBarConfig = { backgroundColor?: string; barStyle?: 'light-content' | 'dark-content' };

/** A screen's status bar; the bar's icons are light on dark colours. */
export const STATUS_BAR_CONFIGS = {
  GREEN: { backgroundColor: colors.BACKGROUND_GREEN_MEDIUM, barStyle: 'light-content' },
  WHITE: { backgroundColor: colors.BACKGROUND_WHITE, barStyle: 'dark-content' },
  BLACK: { backgroundColor: colors.TEXT_BLACK, barStyle: 'light-content' },
  AUTH_BLACK: { backgroundColor: 'black', barStyle: 'light-content' },
  BEIGE: { backgroundColor: colors.BACKGROUND_BEIGE, barStyle: 'dark-content' },
  GREEN_DARK: { backgroundColor: colors.BACKGROUND_GREEN_DARK, barStyle: 'light-content' },
  CONFIRM_LIGHT: { backgroundColor: colors.BACKGROUND_CONFIRM_LIGHT, barStyle: 'light-content' },
  GREEN_LIGHT: { backgroundColor: '#D3F3C3', barStyle: 'dark-content' },
} as const;

const ANDROID_15 = 35;
const hasBackground = deviceFacts.os !== 'ios' && !(Number(deviceFacts.androidApiLevel) >= ANDROID_15);

export function paintStatusBar({ backgroundColor, barStyle }: StatusBarConfig) {
  if (!backgroundColor && !barStyle) return;
  if (backgroundColor && hasBackground) statusBar.setBackground(backgroundColor);
  statusBar.setIcons(barStyle ?? 'light-content');
}

function StatusBarColor() {
  const route = useRoute();
  const isFocused = useIsFocused();

  const colour = useEffectEvent(() => paintStatusBar(getValueFromPath(route, 'params.statusBarConfig') ?? {}));

  useEffect(() => {
    if (!isFocused) return;
    colour();
    return () => {
      if (hasBackground) statusBar.setBackground('default');
    };
  }, [isFocused]);

  return null;
}

/** Gives the phone's status bar the colours of the screen's route whenever the screen comes into view. */
export function withStatusBarColor<Props extends object>(screen: ComponentWith<Props>): FunctionComponent<Props> {
  const Screen = screen as FunctionComponent<Props>;
  const ScreenWithStatusBar = (props: Props) => (
    <>
      {/* First, so that a screen which paints the bar itself has the last word. */}
      <StatusBarColor />
      <Screen {...props} />
    </>
  );
  return Object.assign(ScreenWithStatusBar, { ...Screen });
}
