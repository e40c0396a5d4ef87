import { View, type StyleProp, type ViewStyle } from 'react-native';
import { flagFrame } from '#/assets/flags/FlagPicture';
import { lazyComponent } from '#/platform/lazyComponent';

/** The flags of the world load with the first one that is shown. */
const PackagedFlag = lazyComponent(() => import('./PackagedFlag'), 'PackagedFlag');

type Props = { code?: string; style?: StyleProp<ViewStyle> };

/** The flag of a country, by its two letters. It fills its frame, which stays empty for an unknown code. */
export const RegionFlag = ({ code = '', style }: Props) => (
  <View aria-hidden style={[flagFrame, style]}>
    <PackagedFlag region={code === 'UK' ? 'GB' : code} />
  </View>
);
