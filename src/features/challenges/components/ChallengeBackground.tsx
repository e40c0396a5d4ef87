import { StyleSheet, View } from 'react-native';
import { ChallengeRays } from '#/assets/illustrations/ChallengeRays';
import { Illustration } from '#/ui/picture/Illustration';
import { immutablePicture } from '#/ui/picture/immutablePicture';
import { colors } from '#/ui/theme/theme';

/** Covers its parent with the picture, or with rays: grey ones for what is locked. */
export const ChallengeBackground = ({ source, isLocked }: { source?: string; isLocked?: boolean }) => (
  <View aria-hidden style={[StyleSheet.absoluteFill, styles.ground]}>
    {source && !isLocked ? (
      <Illustration source={immutablePicture(source)} resizeMode="cover" style={styles.picture} />
    ) : (
      <ChallengeRays isGrey={isLocked} />
    )}
  </View>
);

const styles = StyleSheet.create({
  ground: { overflow: 'hidden', backgroundColor: colors.BACKGROUND_GREEN_DARK },
  picture: { width: '100%', height: '100%' },
});
