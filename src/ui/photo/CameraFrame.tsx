import { useId } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import Svg, { Circle, Mask, Rect } from 'react-native-svg';
import { deviceInfo, getBottomTabbarHeight } from '#/services/deviceInfo';
import { H4 } from '../text/Text';
import { windowHeight } from '../theme/scaling';
import { colors, sizes } from '../theme/theme';
import { PHOTO_MASK_HEIGHT, PHOTO_MASK_PADDING, PHOTO_MASK_WIDTH } from './stationPhoto';

const HEIGHT_OVER_TABS = windowHeight - getBottomTabbarHeight();

type Props = {
  text?: string;
  /** A rectangle to look through, in place of the circle. */
  isRoundedCorner?: boolean;
  wrapperViewHeight?: number;
};

/** Veils the camera's picture but for the part that counts. Touches go through it. */
export function CameraFrame({ text, isRoundedCorner = false, wrapperViewHeight }: Props) {
  const maskId = useId();
  const { top } = useSafeAreaInsets();
  const veil = deviceInfo.isEmulator ? 'rgba(255,255,255,0.1)' : 'rgba(0, 0, 0, 0.6)';
  return (
    <View style={styles.container}>
      <Svg width="100%" height="100%">
        <Mask id={maskId}>
          <Rect width="100%" height="100%" fill="white" />
          {isRoundedCorner ? (
            <Rect
              x={PHOTO_MASK_PADDING}
              y={((wrapperViewHeight || HEIGHT_OVER_TABS) - PHOTO_MASK_HEIGHT) / 2}
              width={PHOTO_MASK_WIDTH}
              height={PHOTO_MASK_HEIGHT}
              rx={15}
              fill="black"
            />
          ) : (
            <Circle cx="50%" cy="50%" r="32%" fill="black" />
          )}
        </Mask>
        <Rect width="100%" height="100%" fill={veil} mask={`url(#${maskId})`} />
      </Svg>
      {text ? <H4 style={[styles.text, { top: top + sizes.SPACING_BASE }]}>{text}</H4> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  container: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  text: {
    position: 'absolute',
    width: '100%',
    paddingHorizontal: 56, // beside the cross
    textAlign: 'center',
    color: colors.TEXT_WHITE,
  },
});
