import { View } from 'react-native';
import { Illustration } from '#/ui/picture/Illustration';
import { immutablePicture } from '#/ui/picture/immutablePicture';

/** A challenge's own picture. Without one its square stays empty. */
export const ChallengePicture = ({ source, size }: { source?: string; size: number }) => (
  <View aria-hidden style={{ width: size, height: size }}>
    {source ? <Illustration source={immutablePicture(source)} width={size} height={size} resizeMode="contain" /> : null}
  </View>
);
