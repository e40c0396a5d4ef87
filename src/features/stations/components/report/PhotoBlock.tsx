import { StyleSheet, View } from 'react-native';
import { CloseButton } from '#/ui/button/CloseButton';
import { Illustration } from '#/ui/picture/Illustration';
import { sizes } from '#/ui/theme/theme';

/** An attached photo, with the button that takes it away. */
export const PhotoBlock = ({ uri, onRemove }: { uri: string; onRemove: () => void }) => (
  <View testID="attached-photo">
    <Illustration source={uri} resizeMode="cover" style={styles.photo} />
    <CloseButton onPress={onRemove} styleWrapper={styles.remove} />
  </View>
);

const styles = StyleSheet.create({
  photo: { width: '100%', height: 200, borderRadius: sizes.RADIUS_M, overflow: 'hidden' },
  remove: { position: 'absolute', top: 16, right: 16 },
});
