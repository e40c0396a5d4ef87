import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated';
import { Touchable } from '#/ui/button/Touchable';
import type { FieldInput } from '#/ui/form/fieldBinding';
import { circle } from '#/ui/theme/scaling';
import { colors, outlined } from '#/ui/theme/theme';

const TRAVEL = 20;
const DURATION = 200;

export type SwitchProps = { input?: FieldInput<boolean>; disabled?: boolean; 'aria-label'?: string };

export function Switch({ input, disabled, 'aria-label': name }: SwitchProps) {
  const isOn = Boolean(input?.value);
  const slid = useAnimatedStyle(() => ({ marginLeft: withTiming(isOn ? TRAVEL : 0, { duration: DURATION }) }));
  return (
    <Touchable
      role="switch"
      aria-label={name}
      aria-checked={isOn}
      disabled={disabled}
      activeOpacity={1}
      onPress={() => input?.onChange?.(!isOn)}
      style={[styles.track, isOn && styles.trackOn]}
    >
      <Animated.View style={[styles.knob, isOn && styles.knobOn, slid]} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  track: {
    width: 48,
    height: 28,
    justifyContent: 'center',
    paddingHorizontal: 2,
    borderRadius: 32,
    ...outlined,
    backgroundColor: colors.BACKGROUND_WHITE,
  },
  trackOn: { borderColor: colors.BORDER_CONFIRM, backgroundColor: colors.BACKGROUND_GREEN_MEDIUM },
  knob: { ...circle(22), backgroundColor: colors.BACKGROUND_GREY_DARK },
  knobOn: { backgroundColor: colors.BACKGROUND_WHITE },
});
