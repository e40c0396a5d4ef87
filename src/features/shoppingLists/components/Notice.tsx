import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { BUTTON_SIZE_TYPES, BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { EmptyState } from '#/ui/layout/EmptyState';
import { sizes } from '#/ui/theme/theme';

/** Stands in the middle of a list that has nothing to show. */
export const Notice = (props: ComponentProps<typeof EmptyState>) => <EmptyState {...props} style={styles.notice} />;

export function FetchFailed({ onRetry }: { onRetry: () => void }) {
  const text = useText();
  const { title, description } = messages.app.common.error;
  return (
    <Notice picture={null} title={text(title)} text={text(description)}>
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
  notice: { flexGrow: 1, justifyContent: 'center', paddingTop: sizes.SPACING_M },
  retry: { alignSelf: 'center', marginTop: sizes.SPACING_XS },
});
