import { useEffect, useEffectEvent, useImperativeHandle, useRef, type Ref } from 'react';
import { StyleSheet } from 'react-native';
import { cancelAnimation, Easing, useDerivedValue, useSharedValue, withTiming } from 'react-native-reanimated';
import messages, { useText } from '#/i18n/messages';
import { silent } from '#/platform/screenReader';
import { ProgressBar, type BarLength, type ProgressBarProps } from '#/ui/progress/ProgressBar';
import { colors } from '#/ui/theme/theme';
import type { ProductScan } from '../ProductScan';
import { InfoBanner } from './InfoBanner';

export const STATUSES = { IDLE: 'idle', RUNNING: 'running' } as const;

type Status = (typeof STATUSES)[keyof typeof STATUSES];

export type CountdownHandle = {
  /** Does nothing when it was last given the same status. */
  setProgressBarStatus: (status: Status) => void;
  start: () => void;
  stop: () => void;
};

type Props = Omit<ProgressBarProps, 'value'> & {
  /** How long the full bar lasts, in milliseconds. Read once. */
  duration: number;
  /** Held still, the bar later goes on from where it stands. */
  status: Status;
  scanData: ProductScan;
  ref?: Ref<CountdownHandle>;
  /** Puts a button in the bar's place, for a card that stays until the user closes it. */
  onClose?: () => void;
};

/** The top of a product card that counts down to its closing. */
export function ProgressBarControllable({ duration, status, scanData, ref, onClose, ...look }: Props) {
  const text = useText();
  const left = useSharedValue(100);
  const value = useDerivedValue<BarLength>(() => `${left.value}%`);
  const remaining = useRef(duration);
  const startedAt = useRef<number>(undefined);
  const recorded = useRef<Status>(undefined);

  function start() {
    startedAt.current = Date.now();
    left.set(withTiming(0, { duration: Math.max(0, remaining.current), easing: Easing.linear }));
  }

  function stop() {
    if (startedAt.current !== undefined) remaining.current -= Date.now() - startedAt.current;
    startedAt.current = undefined;
    cancelAnimation(left);
  }

  const animateByStatus = (next: Status) => (next === STATUSES.RUNNING ? start() : stop());

  function setProgressBarStatus(next: Status) {
    if (next === recorded.current) return;
    recorded.current = next;
    animateByStatus(next);
  }

  useImperativeHandle(ref, () => ({ setProgressBarStatus, start, stop }));
  const follow = useEffectEvent(animateByStatus);
  useEffect(() => follow(status), [status]);

  const bar = (
    <ProgressBar
      {...silent} // for who hears it, the card stays
      accessibilityLabel={text(messages.app.scanner.productCard.countdown)}
      colorProgressBar={colors.BACKGROUND_BLACK}
      styleWrapper={styles.bar}
      {...look}
      isProductCard
      value={value}
    />
  );
  return <InfoBanner scanData={scanData} progressBarComponent={onClose ? undefined : bar} onClose={onClose} />;
}
ProgressBarControllable.STATUSES = STATUSES;

const styles = StyleSheet.create({
  bar: { top: 8, width: 48, alignSelf: 'center' },
});
