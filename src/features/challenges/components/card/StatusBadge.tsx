import { StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '#/ui/picture/Icon';
import { circle } from '#/ui/theme/scaling';
import { centred, colors } from '#/ui/theme/theme';

export type BadgeLook = { icon: IconName; backgroundColor: string };

/** A disc at the lower right of a challenge's picture. */
export const StatusBadge = ({ icon, backgroundColor, size, beyond }: BadgeLook & { size: number; beyond: number }) => (
  <View style={[styles.badge, circle(size), { backgroundColor, right: -beyond }]}>
    <Icon name={icon} size={size - 10} color={icon === 'reload' ? colors.TEXT_BLACK : colors.TEXT_WHITE} />
  </View>
);

const styles = StyleSheet.create({
  badge: { position: 'absolute', bottom: 0, ...centred },
});
