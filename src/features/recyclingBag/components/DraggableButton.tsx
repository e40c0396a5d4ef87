import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  Extrapolation,
  interpolate,
  interpolateColor,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
} from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';
import { scheduleOnRN } from 'react-native-worklets';
import { selectSelectedRecyclingBag } from '#/core/appSettings/appSettingsSelectors';
import { navigate } from '#/core/navigation/navigationService';
import { RECYCLING_BAG } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { getRecyclingListById } from '#/features/household/recyclingBagGroups';
import { selectRecyclingBag } from '#/features/scanner/scannerSelectors';
import messages, { useText } from '#/i18n/messages';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { AnalyticsTouchable } from '#/ui/button/AnalyticsTouchable';
import type { AnalyticsPressProps } from '#/ui/button/withAnalyticsPress';
import { Icon } from '#/ui/picture/Icon';
import { H5, PS } from '#/ui/text/Text';
import { disc, scale } from '#/ui/theme/scaling';
import { centred, colors, inRow } from '#/ui/theme/theme';
import { RecycleBag } from './RecycleBag';

/** How far the bin is from the bag at rest, and how near to it the bag has to be let go. */
const BIN = scale(280);
const REACH = scale(30);

const { confirm, idle, noPackages } = messages.app.scanner.dragToRecycleButton;

const between = (x: number, way: number[], values: number[]) => {
  'worklet';
  return interpolate(x, way, values, Extrapolation.CLAMP);
};

type Props = AnalyticsPressProps & {
  /** The bag was dropped into the bin. */
  onPress: () => void;
  /** The bag can't be dragged; a tap still opens it. */
  disabled?: boolean;
  testId?: string;
};

/** Recycles the selected bag when the user drags it to the bin. */
export function DraggableButton({ onPress, disabled = false, analyticsEvent, analyticsEventPayload, testId }: Props) {
  const text = useText();
  const bag = useSelect(selectSelectedRecyclingBag);
  const packages = getRecyclingListById(useSelect(selectRecyclingBag), bag.id);

  const x = useSharedValue(0);
  const track = useAnimatedStyle(() => ({
    backgroundColor: interpolateColor(x.value, [0, BIN + REACH + 20], ['#E7E7E8', '#B1E589']),
  }));
  const moved = useAnimatedStyle(() => ({ transform: [{ translateX: x.value }] }));
  const shrunk = useAnimatedStyle(() => ({ transform: [{ scale: between(x.value, [0, BIN], [1, 0.5]) }] }));
  const hint = useAnimatedStyle(() => ({ opacity: between(x.value, [0, BIN - REACH], [1, 0]) }));
  const confirmation = useAnimatedStyle(() => ({ opacity: between(x.value, [BIN - REACH, BIN + REACH], [0, 1]) }));
  const lid = useAnimatedStyle(() => ({ transform: [{ translateY: between(x.value, [0, BIN], [0, -10]) }] }));

  const recycle = () => {
    onPress();
    if (analyticsEvent) void AnalyticsService.sendEvent(analyticsEvent, analyticsEventPayload);
  };
  const drag = Gesture.Pan()
    .enabled(!disabled)
    .onUpdate(({ translationX }) => {
      x.set(translationX);
    })
    .onEnd(({ translationX }, isReleased) => {
      if (isReleased && Math.abs(translationX - BIN) < REACH) scheduleOnRN(recycle);
      else x.set(withSpring(0));
    });

  return (
    <Animated.View testID={testId} style={[styles.track, track]}>
      <AnalyticsTouchable
        activeOpacity={1}
        accessibilityLabel={`${bag.id ? bag.name : text(messages.app.houseHold.privateBag)}, ${packages.length}`}
        onPress={() => navigate(RECYCLING_BAG)}
        analyticsEvent={ANALYTICS_EVENTS.CLICK_SCANS_SCAN_CART}
        analyticsEventPayload={{ origin: 'scanner' }}
        style={styles.start}
      >
        <GestureDetector gesture={drag}>
          <Animated.View style={[styles.bag, moved]}>
            <Animated.View style={shrunk}>
              <RecycleBag bagItems={packages} />
            </Animated.View>
          </Animated.View>
        </GestureDetector>
      </AnalyticsTouchable>
      <View style={styles.middle}>
        {packages.length ? (
          <>
            <Animated.View style={[styles.hint, hint]}>
              <Icon name="arrow-right" size={scale(20)} />
              <PS style={styles.text}>{text(idle)}</PS>
            </Animated.View>
            <Animated.View style={[styles.confirmation, confirmation]}>
              <H5>{text(confirm)}</H5>
            </Animated.View>
          </>
        ) : (
          <PS style={styles.text}>{text(noPackages)}</PS>
        )}
      </View>
      <View style={styles.end}>
        <View style={styles.bin}>
          <Animated.View style={lid}>
            <Svg width={scale(35)} height={scale(8)} viewBox="0 0 35 8">
              <Path
                fill={colors.MAIN_GREEN_200}
                d="M13 0h9a1 1 0 0 1 1 1v2h10a2 2 0 0 1 2 2v3H0V5a2 2 0 0 1 2-2h10V1a1 1 0 0 1 1-1Z"
              />
            </Svg>
          </Animated.View>
          <Svg width={scale(30)} height={scale(32)} viewBox="0 0 30 32">
            <Path fill={colors.MAIN_GREEN_300} d="M0 2h30l-2.5 27a3 3 0 0 1-3 3h-19a3 3 0 0 1-3-3Z" />
            <Path stroke={colors.MAIN_GREEN_400} strokeWidth={2} strokeLinecap="round" d="M10 9l.8 16M20 9l-.8 16" />
          </Svg>
        </View>
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  track: {
    width: '100%',
    ...inRow,
    justifyContent: 'center',
    padding: 10,
    borderRadius: 40,
    overflow: 'hidden',
  },
  start: { width: '20%', zIndex: 1 },
  bag: { width: scale(40), height: scale(40), ...centred, marginLeft: 10 },
  middle: { width: '60%', ...centred },
  hint: { ...inRow, justifyContent: 'center' },
  text: { flexShrink: 1, textAlign: 'center' },
  confirmation: { position: 'absolute' },
  end: { width: '20%', alignItems: 'flex-end' },
  bin: { ...disc(56), backgroundColor: colors.BRAND_GREEN_DARK },
});
