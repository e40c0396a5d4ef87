import { StyleSheet } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { silent } from '#/platform/screenReader';
import { Loader } from './Loader';
import { PS } from './text/Text';
import { colors, sizes } from './theme/theme';

/** Stands where a list will be. Only an answer may say that there is nothing. */
export function ListLoader({ words }: { words?: string }) {
  const text = useText();
  return (
    <>
      <Loader
        size="large"
        color={colors.TEXT_GREEN}
        aria-label={text(messages.app.commons.loading)}
        style={styles.loader}
      />
      {words ? (
        <PS {...silent} color={colors.TEXT_GREY_LIGHT} style={styles.words}>
          {words}
        </PS>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({ loader: { padding: sizes.SPACING_M }, words: { textAlign: 'center' } });
