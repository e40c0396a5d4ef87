import { StyleSheet, View } from 'react-native';
import { useText } from '#/i18n/messages';
import { H6 } from '#/ui/text/Text';
import { sizes } from '#/ui/theme/theme';
import { STATUS_LOOKS, type ShownStatus } from './statusLooks';

/** One state of a challenge as a tag. */
export function TextStatus({ status }: { status: ShownStatus }) {
  const text = useText();
  const { label, backgroundColor, color } = STATUS_LOOKS[status];
  return (
    <View style={[styles.tag, { backgroundColor }]}>
      <H6 numberOfLines={1} color={color} style={styles.label}>
        {text(label)}
      </H6>
    </View>
  );
}

const styles = StyleSheet.create({
  tag: {
    marginRight: sizes.SPACING_XXS,
    marginVertical: sizes.SPACING_XXS,
    paddingHorizontal: sizes.SPACING_XXS,
    paddingVertical: 2,
    borderRadius: sizes.RADIUS_M,
  },
  label: { textTransform: 'uppercase' },
});
