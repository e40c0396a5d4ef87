import { StyleSheet, View } from 'react-native';
import { useText, type TextDescriptor } from '#/i18n/messages';
import { Loader } from './Loader';
import { PS } from './text/Text';
import { centred, colors } from './theme/theme';

/** Fills its place while something is on the way. */
export function InProgress({ title }: { title: TextDescriptor }) {
  const text = useText();
  return (
    <View style={styles.place}>
      <Loader aria-label={text(title)} color={colors.TEXT_GREEN} />
      <PS color={colors.TEXT_GREY_LIGHT} style={styles.title}>
        {text(title)}
      </PS>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { flex: 1, width: '100%', ...centred, gap: 32, padding: 20 },
  title: { textAlign: 'center' },
});
