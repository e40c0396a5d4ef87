import { StyleSheet } from 'react-native';
import { Touchable } from '#/ui/button/Touchable';
import { Icon } from '#/ui/picture/Icon';
import { H5 } from '#/ui/text/Text';
import { colors, inRow, SHADOWS_DEPTHS, sizes } from '#/ui/theme/theme';

type Props = { handlePress: () => void; isStationsOpen: boolean; stationsCount?: number; title: string };

/** Opens the user's own stations, or adds the first one. */
export function AddViewStationsButton({ handlePress, isStationsOpen, stationsCount = 0, title }: Props) {
  const color = isStationsOpen ? colors.TEXT_WHITE : colors.TEXT_GREEN;
  return (
    <Touchable
      aria-expanded={isStationsOpen}
      activeOpacity={0.8}
      style={[styles.pill, isStationsOpen && styles.open]}
      onPress={handlePress}
    >
      <Icon name={stationsCount > 0 ? 'stations' : 'add-station'} size={24} color={color} />
      <H5 color={color}>{title}</H5>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  pill: {
    height: 40,
    ...inRow,
    gap: 6,
    paddingLeft: sizes.SPACING_XS,
    paddingRight: sizes.SPACING_BASE,
    borderRadius: 20,
    backgroundColor: colors.BACKGROUND_WHITE,
    ...SHADOWS_DEPTHS.low,
  },
  open: { backgroundColor: colors.BACKGROUND_GREEN_DARK },
});
