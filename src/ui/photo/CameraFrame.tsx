import { useId } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Mask, Rect } from 'react-native-svg';
import { deviceInfo, getBottomTabbarHeight } from '#/services/deviceInfo';
import { H4 } from '../text/Text';
import { windowHeight } from '../theme/scaling';
import { colors } from '../theme/theme';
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
      {text ? <H4 style={styles.text}>{text}</H4> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  container: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  text: {
    position: 'absolute',
    top: 60,
    width: '100%',
    paddingHorizontal: 40,
    textAlign: 'center',
    color: colors.TEXT_WHITE,
  },
});
