import { useOnMount } from '#/core/components/useOnMount';
import type { Phase } from '#/core/store/phases';
import messages, { useText } from '#/i18n/messages';
import { EmptyState } from '#/ui/layout/EmptyState';
import { ScrollContainer } from '#/ui/layout/ScrollContainer';
import { ListPlaceholder } from '#/ui/ListPlaceholder';

type Props = { phase: Phase; load: () => void };

/** A link may lead to a coupon before its list has been loaded, or to one that has come into it since. */
export function MissingCoupon({ phase, load }: Props) {
  const text = useText();
  useOnMount(load);
  return (
    <ScrollContainer tabIndex={0}>
      <ListPlaceholder phase={phase} onRetry={load}>
        <EmptyState title={text(messages.app.vouchers.noVouchers)} />
      </ListPlaceholder>
    </ScrollContainer>
  );
}
