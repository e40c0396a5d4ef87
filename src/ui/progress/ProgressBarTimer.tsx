import { useImperativeHandle, type Ref } from 'react';
import { useDerivedValue, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { ProgressBar, type BarLength, type ProgressBarProps } from './ProgressBar';

const DEFAULT_DURATION = 500;

type Run = {
  /** Where to start, in percent; where the bar stands when absent. */
  fromValue?: number;
  toValue?: number;
  /** In milliseconds. */
  duration?: number;
};

export type ProgressBarTimerHandle = {
  /** Resolves at the end of the run; never when a newer one takes over. */
  animate(run: Run): Promise<void>;
};

type Props = Omit<ProgressBarProps, 'value'> & {
  ref?: Ref<ProgressBarTimerHandle>;
  initialValue?: number;
  /** Of a run that names none. */
  duration?: number;
};

/** A bar that its owner sets going. */
export function ProgressBarTimer({
  ref,
  initialValue = 100,
  duration: usualDuration = DEFAULT_DURATION,
  ...props
}: Props) {
  const percentage = useSharedValue(initialValue);
  const value = useDerivedValue<BarLength>(() => `${percentage.value}%`);

  useImperativeHandle(ref, () => ({
    animate: ({ fromValue, toValue = 0, duration = usualDuration }) =>
      new Promise((resolve) => {
        if (fromValue !== undefined) percentage.set(fromValue);
        percentage.set(
          withTiming(toValue, { duration }, (isFinished) => {
            if (isFinished) scheduleOnRN(resolve, undefined);
          }),
        );
      }),
  }));

  return <ProgressBar {...props} value={value} />;
}
