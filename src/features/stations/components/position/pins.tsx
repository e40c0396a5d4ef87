import { StyleSheet, View, type ColorValue } from 'react-native';
import { Icon, type IconName } from '#/ui/picture/Icon';
import { centred, colors } from '#/ui/theme/theme';

type Props = { icon?: IconName; size?: number; color?: ColorValue };

/** Its tip is the middle of its box. */
export const Pin = ({ icon = 'pin', size = 30, color = colors.BRAND_GREEN_MEDIUM }: Props) => (
  <View style={{ paddingBottom: size }}>
    <Icon name={icon} size={size} color={color} />
  </View>
);

/** Points at the middle of the map that moves under it. */
export const CentrePin = (props: Props) => (
  <View pointerEvents="none" style={[StyleSheet.absoluteFill, styles.centre]}>
    <Pin {...props} />
  </View>
);

const styles = StyleSheet.create({ centre: { ...centred } });
