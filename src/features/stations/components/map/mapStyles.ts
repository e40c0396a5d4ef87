import { StyleSheet } from 'react-native';
import { colors, SHADOWS_DEPTHS, sizes } from '#/ui/theme/theme';
import { disc } from '#/ui/theme/scaling';

/** Where things lie over the map. */
export const mapStyles = StyleSheet.create({
  myStationsButton: { position: 'absolute', zIndex: 5, top: sizes.SPACING_BASE, left: sizes.SPACING_BASE },
  controls: { position: 'absolute', top: sizes.SPACING_BASE, right: sizes.SPACING_BASE, gap: sizes.SPACING_BASE },
  control: { ...disc(40), backgroundColor: colors.BACKGROUND_WHITE, ...SHADOWS_DEPTHS.low },
  myStations: { position: 'absolute', right: 0, bottom: 0, left: 0 },
  recycleButton: { alignItems: 'center', padding: sizes.SPACING_BASE },
});
