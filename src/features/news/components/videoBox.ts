import { StyleSheet } from 'react-native';
import { ASPECT_RATIO_16_9 } from '#/core/limits';
import { verticalScale, windowWidth } from '#/ui/theme/scaling';

export const { videoBox } = StyleSheet.create({
  videoBox: {
    width: windowWidth,
    height: Math.max(windowWidth / ASPECT_RATIO_16_9, verticalScale(200)),
    backgroundColor: 'black',
  },
});
