import type { Fetched } from '#/core/store/useFetched';
import messages, { useText } from '#/i18n/messages';
import { EmptyState } from '#/ui/layout/EmptyState';
import { ScrollContainer } from '#/ui/layout/ScrollContainer';
import { ListPlaceholder } from '#/ui/ListPlaceholder';

/** A link may lead to a coupon before its list has been loaded, or to one that has come into it since. */
export function MissingCoupon(fetched: Fetched) {
  const text = useText();
  return (
    <ScrollContainer tabIndex={0}>
      <ListPlaceholder {...fetched}>
        <EmptyState title={text(messages.app.vouchers.noVouchers)} />
      </ListPlaceholder>
    </ScrollContainer>
  );
}
