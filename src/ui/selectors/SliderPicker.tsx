import { StyleSheet } from 'react-native';
import { circle } from '../theme/scaling';
import { colors } from '../theme/theme';
import { Slider, type SliderProps } from './Slider';
import { SliderContainer } from './SliderContainer';

type Props = Pick<SliderProps, 'value' | 'onValueChange' | 'accessibilityLabel' | 'valueText'> & {
  /** One for each step, from 1 up. */
  trackMarks: readonly number[];
};

const THUMB_SIZE = 36;

/** Picks a whole number from 1 to the number of marks. */
export const SliderPicker = ({ value, onValueChange, trackMarks, ...spoken }: Props) => (
  <SliderContainer value={value} setValue={onValueChange} trackMarks={trackMarks}>
    <Slider
      {...spoken}
      minimumValue={1}
      maximumValue={trackMarks.length}
      step={1}
      minimumTrackTintColor={colors.TEXT_GREEN}
      thumbSize={THUMB_SIZE}
      thumbStyle={styles.thumb}
      trackStyle={styles.track}
    />
  </SliderContainer>
);

const styles = StyleSheet.create({
  thumb: {
    ...circle(THUMB_SIZE),
    borderWidth: 13,
    borderColor: colors.TEXT_GREEN,
    backgroundColor: colors.BRAND_WHITE,
    boxShadow: '0 1px 4px rgba(0, 0, 0, 0.25)',
  },
  track: {
    height: 4,
    borderRadius: 4,
    backgroundColor: colors.BACKGROUND_GREY_DARK,
    boxShadow: '0 1px 1px rgba(0, 0, 0, 0.1)',
  },
});
