import { StyleSheet, View } from 'react-native';
import { PackageDrawing } from '#/assets/illustrations/PackageDrawing';
import type { PackageName } from '#/assets/illustrations/packages';
import { Icon, type IconName } from '#/ui/picture/Icon';
import { colors } from '#/ui/theme/theme';
import { disc } from '#/ui/theme/scaling';

const HEIGHT = 80;

type Props = {
  packages: PackageName[];
  /** What is the matter with them. */
  icon: IconName;
  color?: string;
};

/** Packages with a badge that tells what has become of them. */
export const PackageScene = ({ packages, icon, color = colors.BACKGROUND_ERROR_MEDIUM }: Props) => (
  <View style={styles.row}>
    {packages.map((name) => (
      <PackageDrawing key={name} name={name} height={name === 'jar' ? HEIGHT * 0.7 : HEIGHT} />
    ))}
    <View style={[styles.badge, { backgroundColor: color }]}>
      <Icon name={icon} size={18} color={colors.TEXT_WHITE} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: 4, paddingRight: 10, marginBottom: 8 },
  badge: {
    ...disc(30),
    position: 'absolute',
    top: 0,
    right: 0,
    borderWidth: 2,
    borderColor: colors.BACKGROUND_WHITE,
  },
});
