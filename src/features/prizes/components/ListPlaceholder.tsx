import { StyleSheet, View } from 'react-native';
import { EmptyList } from '#/assets/illustrations/EmptyList';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { Loader } from '#/ui/Loader';
import { H3, P } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';
import type { useFirstLoad } from '../useFirstLoad';

type Props = ReturnType<typeof useFirstLoad> & { emptyText: string };

/** In place of a list that is on its way, has not come, or is empty. */
export function ListPlaceholder({ phase, load, emptyText }: Props) {
  const text = useText();
  const { form, history, phoneVerification } = messages.app;
  if (phase === 'loading')
    return (
      <Loader
        size="large"
        color={colors.TEXT_GREEN}
        aria-label={text(messages.app.challenges.history.loading)}
        style={styles.box}
      />
    );
  return (
    <View style={styles.box}>
      <EmptyList />
      <H3 style={styles.centred}>{text(phase === 'failed' ? form.error.unknown : history.noContent.title)}</H3>
      {phase === 'failed' ? (
        <Button variant={BUTTON_VARIANTS.SECONDARY} onPress={load}>
          {text(phoneVerification.tryAgain)}
        </Button>
      ) : (
        <P style={styles.centred}>{emptyText}</P>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { width: '100%', alignItems: 'center', gap: sizes.SPACING_XS, padding: sizes.SPACING_M },
  centred: { textAlign: 'center' },
});
