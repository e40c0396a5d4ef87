import { StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '#/ui/picture/Icon';
import { disc } from '#/ui/theme/scaling';

type Props = { icon: IconName; color: string; iconColor?: string };

/** Stands before a kind of reward. */
export const IconDisc = ({ icon, color, iconColor }: Props) => (
  <View style={[styles.disc, { backgroundColor: color }]}>
    <Icon name={icon} size={20} color={iconColor} />
  </View>
);

const styles = StyleSheet.create({
  disc: disc(40),
});
