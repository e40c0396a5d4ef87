import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { TextDescriptor } from '#/i18n/messages';
import { HEADER_HEIGHT } from '#/ui/header/headerHeight';
import { VyHeaderBackButton } from '#/ui/header/VyHeaderBackButton';
import { VyHeaderTitle } from '#/ui/header/VyHeaderTitle';

/** For the screens that add products, which have a word for their opener when they are left. */
export function BackHeader({ title, onBack }: { title?: TextDescriptor; onBack: () => void }) {
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.row, { marginTop: top }]}>
      <VyHeaderBackButton onPress={onBack} />
      {title && <VyHeaderTitle title={title} />}
      <View style={styles.spacer} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    height: HEADER_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  spacer: { width: 35 },
});
