import { useState } from 'react';
import { useDispatch } from 'react-redux';
import { tellRefusal } from '#/api/rest/tellRefusal';
import { useFetched } from '#/core/store/useFetched';
import { useSelect } from '#/core/store/useSelect';
import messages, { useText } from '#/i18n/messages';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { shareInviteLink } from '#/services/shareInviteLink';
import { InviteByLink } from '#/ui/sharing/InviteByLink';
import { selectCurrentShoppingListID, selectIsCreator } from '../shoppingListSelectors';
import { ShoppingListActions } from '../shoppingListSlice';

const { title, description, inviteWithLink, shareLinkTitle, member } = messages.app.shoppingListInvite;

/** Shows only the link that its own request has brought: the store's may be that of another list. */
function Invitation({ shoppingListId }: { shoppingListId: string }) {
  const text = useText();
  const dispatch = useDispatch();
  const [answer, setAnswer] = useState<{ invite_link?: string }>();

  function actionCreator() {
    setAnswer((last) => (last?.invite_link ? last : undefined));
    return ShoppingListActions.getInviteLink({ shoppingListId }, setAnswer, (refusal) => {
      setAnswer((last) => last ?? {});
      tellRefusal(dispatch)(refusal);
    });
  }
  const { onRetry } = useFetched(ShoppingListActions.getInviteLink, { actionCreator, eachVisit: true, isOwn: true });

  const shareViaLink = (inviteDeepLink: string) =>
    shareInviteLink(text(shareLinkTitle, { inviteDeepLink }), {
      opened: ANALYTICS_EVENTS.SHOPPING_LIST_INVITE_CLICK_CTA,
      shared: ANALYTICS_EVENTS.SHOPPING_LIST_INVITE_SHARED,
    });

  return (
    <InviteByLink
      title={text(title)}
      description={text(description)}
      link={answer?.invite_link}
      inProgress={!answer}
      onRetry={onRetry}
      shareText={text(inviteWithLink)}
      onShare={shareViaLink}
    />
  );
}

/** Lets the creator of the open list invite others into it. */
export function ShoppingListQRShare() {
  const text = useText();
  const id = useSelect(selectCurrentShoppingListID);
  const isCreator = useSelect(selectIsCreator);
  if (isCreator && id) return <Invitation key={id} shoppingListId={id} />;
  return <InviteByLink title={text(member.title)} description={text(member.description)} />;
}
