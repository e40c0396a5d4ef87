import { StyleSheet } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { Loader } from './Loader';
import { colors, sizes } from './theme/theme';

/** Stands where a list will be. Only an answer may say that there is nothing. */
export function ListLoader() {
  const text = useText();
  return (
    <Loader
      size="large"
      color={colors.TEXT_GREEN}
      aria-label={text(messages.app.commons.loading)}
      style={styles.loader}
    />
  );
}

const styles = StyleSheet.create({ loader: { padding: sizes.SPACING_M } });
