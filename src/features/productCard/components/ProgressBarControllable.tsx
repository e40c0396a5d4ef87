import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { cancelAnimation, Easing, useDerivedValue, useSharedValue, withTiming } from 'react-native-reanimated';
import { InfoBanner } from './InfoBanner';
import type { ProductScan } from '../ProductScan';
import messages, { useText } from '#/i18n/messages';
import { ProgressBar } from '#/ui/progress/ProgressBar';
import type { BarLength } from '#/ui/progress/ProgressBar';
import { colors } from '#/ui/theme/theme';

type Props = {
  /** How long the full bar lasts, in milliseconds. */
  duration: number;
  /** Held still, the bar later goes on from where it stands. */
  isRunning: boolean;
  scanData: ProductScan;
};

/** The top of a product card that counts down to its closing. */
export function ProgressBarControllable({ duration, isRunning, scanData }: Props) {
  const text = useText();
  const left = useSharedValue(1);
  const value = useDerivedValue<BarLength>(() => `${left.value * 100}%`);

  useEffect(() => {
    if (!isRunning) return;
    left.set(withTiming(0, { duration: duration * left.get(), easing: Easing.linear }));
    return () => cancelAnimation(left);
  }, [left, duration, isRunning]);

  const bar = (
    <ProgressBar
      accessibilityLabel={text(messages.app.scanner.productCard.countdown)}
      isProductCard
      value={value}
      colorProgressBar={colors.BACKGROUND_BLACK}
      styleWrapper={styles.bar}
    />
  );
  return <InfoBanner scanData={scanData} progressBarComponent={bar} />;
}

const styles = StyleSheet.create({
  bar: { top: 8, width: 48, alignSelf: 'center' },
});
