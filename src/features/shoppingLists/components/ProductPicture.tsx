import { StyleSheet, View } from 'react-native';
import type { Picture } from '#/api/records/Picture';
import { DefaultProduct } from '#/assets/illustrations/DefaultProduct';
import { Image } from '#/ui/picture/Image';
import { immutablePicture } from '#/ui/picture/immutablePicture';
import { circle } from '#/ui/theme/scaling';

export function ProductPicture({ image, size }: { image?: string | Picture; size: number }) {
  const source = immutablePicture(typeof image === 'string' ? image : image?.source);
  return (
    <View aria-hidden style={[styles.frame, circle(size)]}>
      {source ? (
        <Image source={source} resizeMode="contain" style={styles.picture} />
      ) : (
        <DefaultProduct width={size} height={size} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  picture: { width: '100%', height: '100%' },
});
