import { StyleSheet, View } from 'react-native';
import { Touchable } from '#/ui/button/Touchable';
import { useFormStatus } from '#/ui/form/useFormStatus';
import { Icon, type IconName } from '#/ui/picture/Icon';
import { Illustration } from '#/ui/picture/Illustration';
import { FN } from '#/ui/text/Text';
import { colors, inRow, outlined, sizes } from '#/ui/theme/theme';
import type { Material } from '../../wizardParams';

export const MaterialTag = ({ material: { name, image } }: { material: Material }) => (
  <View style={styles.tag}>
    <Illustration source={image} width={20} height={20} resizeMode="contain" />
    <FN style={styles.label}>{name}</FN>
  </View>
);

/** What is on its way to the service can't be changed any more. */
export function ActionTag({ icon, label, onPress }: { icon: IconName; label: string; onPress: () => void }) {
  const { submitting } = useFormStatus();
  return (
    <Touchable disabled={submitting} onPress={onPress} style={styles.tag}>
      <Icon name={icon} size={20} color={colors.TEXT_GREEN} />
      <FN color={colors.TEXT_GREEN} style={styles.label}>
        {label}
      </FN>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  tag: {
    maxWidth: '100%',
    ...inRow,
    gap: sizes.SPACING_XS,
    paddingVertical: sizes.SPACING_XS,
    paddingHorizontal: sizes.SPACING_S,
    ...outlined,
    borderRadius: 20,
  },
  label: { flexShrink: 1, textTransform: 'uppercase' },
});
