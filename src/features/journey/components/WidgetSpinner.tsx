import { StyleSheet, View } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { Loader } from '#/ui/Loader';
import { colors } from '#/ui/theme/theme';

/** Keeps a widget's place in the scanner's header while it loads. */
export function WidgetSpinner({ minWidth }: { minWidth: number }) {
  const text = useText();
  return (
    <View style={[styles.box, { minWidth }]}>
      <Loader aria-label={text(messages.app.commons.loading)} color={colors.TEXT_GREEN} />
    </View>
  );
}

const styles = StyleSheet.create({ box: { height: 36, alignItems: 'flex-start', justifyContent: 'center' } });
