import { StyleSheet, View } from 'react-native';
import { FadeInWrapper } from '#/ui/FadeInWrapper';
import { Illustration } from '#/ui/picture/Illustration';
import { centred, colors } from '#/ui/theme/theme';
import { GUIBusy } from './GUIBusy';
import type { GuiProps } from './guiVariants';
import { photoWindow } from './photoWindow';
import { SearchBeam } from './SearchBeam';

/** Shows the photo that is being looked at. */
export function BarcodelessGUIBusy({ capturedImage }: GuiProps) {
  if (!capturedImage) return <GUIBusy />;
  return (
    <View style={styles.layer}>
      <FadeInWrapper duration={500} style={styles.photo}>
        <Illustration source={{ uri: capturedImage.path }} resizeMode="cover" style={StyleSheet.absoluteFill} />
        <SearchBeam />
      </FadeInWrapper>
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, ...centred },
  photo: {
    ...photoWindow,
    overflow: 'hidden',
    borderWidth: 4,
    borderColor: colors.BACKGROUND_WHITE,
  },
});
