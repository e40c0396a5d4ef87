import { StyleSheet, View } from 'react-native';
import { noteHeading } from '#/platform/screenReader';

/** Names a screen that shows no title, for those who hear it. */
export const UnseenHeading = ({ title }: { title?: string }) => (
  <View ref={noteHeading} accessible role="heading" aria-label={title} pointerEvents="none" style={styles.dot} />
);

const styles = StyleSheet.create({
  dot: { position: 'absolute', width: 1, height: 1 },
});
