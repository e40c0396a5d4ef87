import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Icon } from '#/ui/picture/Icon';
import { hexIsDark } from '#/ui/shade';
import { disc } from '#/ui/theme/scaling';
import { colors, sizes } from '#/ui/theme/theme';

type Props = { color?: string; iconSize?: number; styleWrapper?: StyleProp<ViewStyle> };

/** Stands for one recycling bag wherever bags are listed. */
export const RecyclingBagIcon = ({ color = colors.BACKGROUND_CONFIRM_LIGHT, iconSize = 23, styleWrapper }: Props) => (
  <View style={[styles.disc, { backgroundColor: color }, styleWrapper]}>
    <Icon name="recycling-bag" size={iconSize} color={hexIsDark(color) ? colors.TEXT_WHITE : colors.TEXT_BLACK} />
  </View>
);

const styles = StyleSheet.create({
  disc: { ...disc(40), marginRight: sizes.SPACING_BASE },
});
