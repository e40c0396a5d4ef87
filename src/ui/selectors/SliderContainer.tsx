import { Children, cloneElement, isValidElement, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '../theme/theme';
import { Slider, toNumber, type SliderProps } from './Slider';

type Props = {
  value: SliderProps['value'];
  setValue: SliderProps['onValueChange'];
  trackMarks: readonly number[];
  children: ReactNode;
};

/** Gives the slider among its children a value and coloured marks. */
export function SliderContainer({ value, setValue, trackMarks, children }: Props) {
  const hasMarks = trackMarks.length > 0 && (typeof value !== 'object' || value.length === 1);
  const sliderProps: Partial<SliderProps> = {
    value,
    onValueChange: setValue,
    trackMarks,
    renderTrackMarkComponent: hasMarks
      ? (index) => <Mark {...{ index, trackMarks }} current={toNumber(value)} />
      : undefined,
  };
  return (
    <View style={styles.container}>
      {Children.map(children, (child) =>
        isValidElement(child) && child.type === Slider ? cloneElement(child, sliderProps) : child,
      )}
    </View>
  );
}

function Mark({ index, trackMarks, current }: { index: number; trackMarks: readonly number[]; current: number }) {
  const mark = trackMarks[index]!;
  const isBeyond = mark > current;
  return (
    <View
      style={[
        styles.mark,
        isBeyond && styles.beyond,
        isBeyond && index === trackMarks.length - 1 && styles.atEnd,
        mark < current && index === 0 && styles.atStart,
      ]}
    />
  );
}

const styles = StyleSheet.create({
  container: { width: '100%', marginVertical: 16 },
  // Two points to the left the middle ones are right under the thumb's centre.
  mark: { left: -2, marginLeft: 10, borderWidth: 10, borderRadius: 50, borderColor: colors.TEXT_GREEN },
  beyond: { borderColor: colors.BACKGROUND_GREY_DARK },
  atStart: { marginLeft: 0 },
  atEnd: { marginLeft: 20 },
});
