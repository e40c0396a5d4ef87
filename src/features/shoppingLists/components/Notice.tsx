import type { PropsWithChildren, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { BUTTON_SIZE_TYPES, BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { H2, P } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';

type Props = PropsWithChildren<{ picture?: ReactNode; title: string; description: string }>;

/** Stands in the middle of a list that has nothing to show. */
export const Notice = ({ picture, title, description, children }: Props) => (
  <View style={styles.notice}>
    {picture && <View style={styles.picture}>{picture}</View>}
    <H2 style={styles.centred}>{title}</H2>
    <P color={colors.TEXT_GREY_LIGHT} style={styles.centred}>
      {description}
    </P>
    {children}
  </View>
);

export function FetchFailed({ onRetry }: { onRetry: () => void }) {
  const text = useText();
  const { title, description } = messages.app.common.error;
  return (
    <Notice title={text(title)} description={text(description)}>
      <Button
        size={BUTTON_SIZE_TYPES.SMALL}
        variant={BUTTON_VARIANTS.SECONDARY}
        onPress={() => onRetry()}
        styleWrapper={styles.retry}
      >
        {text(messages.app.phoneVerification.tryAgain)}
      </Button>
    </Notice>
  );
}

const styles = StyleSheet.create({
  notice: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: sizes.SPACING_XS,
    padding: sizes.SPACING_M,
  },
  picture: { marginBottom: sizes.SPACING_BASE },
  centred: { textAlign: 'center' },
  retry: { alignSelf: 'center', marginTop: sizes.SPACING_XS },
});
