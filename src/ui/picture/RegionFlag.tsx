import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { lazyComponent } from '#/platform/lazyComponent';
import { colors } from '../theme/theme';

/** The flags of the world load with the first one that is shown. */
const PackagedFlag = lazyComponent(() => import('./PackagedFlag'), 'PackagedFlag');

type Props = { code?: string; style?: StyleProp<ViewStyle> };

/** The flag of a country, by its two letters. It fills its frame, which stays empty for an unknown code. */
export const RegionFlag = ({ code = '', style }: Props) => (
  <View aria-hidden style={[styles.frame, style]}>
    <PackagedFlag region={code === 'UK' ? 'GB' : code} />
  </View>
);

const styles = StyleSheet.create({
  frame: {
    width: 24,
    height: 16,
    borderRadius: 2,
    overflow: 'hidden',
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.MAIN_GRAY_400,
  },
});
