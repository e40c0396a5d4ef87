import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { EmptyState } from '#/ui/layout/EmptyState';
import { ListLoader } from '#/ui/ListLoader';
import type { useFirstLoad } from '../useFirstLoad';

type Props = ReturnType<typeof useFirstLoad> & { emptyText: string };

/** In place of a list that is on its way, has not come, or is empty. */
export function ListPlaceholder({ phase, load, emptyText }: Props) {
  const text = useText();
  const { form, history, phoneVerification } = messages.app;
  if (phase === 'loading') return <ListLoader />;
  if (phase !== 'failed') return <EmptyState title={text(history.noContent.title)} text={emptyText} />;
  return (
    <EmptyState title={text(form.error.unknown)}>
      <Button variant={BUTTON_VARIANTS.SECONDARY} onPress={load}>
        {text(phoneVerification.tryAgain)}
      </Button>
    </EmptyState>
  );
}
