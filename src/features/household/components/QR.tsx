import { useState, type ComponentProps } from 'react';
import { useDispatch } from 'react-redux';
import { tellRefusal } from '#/api/rest/tellRefusal';
import { useFetched } from '#/core/store/useFetched';
import { useSelect } from '#/core/store/useSelect';
import { InviteByLink } from '#/ui/sharing/InviteByLink';
import { selectInviteLinkData, selectIsInProgress } from '../householdSelectors';
import { HouseholdActions } from '../householdSlice';

type Props = Omit<ComponentProps<typeof InviteByLink>, 'link' | 'inProgress' | 'onRetry'> & { id: string };

export const QR = (props: Props) => <Invitation key={props.id} {...props} />;

/** Fetches a household's link and offers it. The link of another household is never shown. */
function Invitation({ id, ...texts }: Props) {
  const dispatch = useDispatch();
  const stored = useSelect(selectInviteLinkData);
  const inProgress = useSelect(selectIsInProgress);
  // The stored one may have expired; this one stays while the next is on its way.
  const [isOwn, setIsOwn] = useState(false);
  const { onRetry } = useFetched(HouseholdActions.getInviteLink, {
    actionCreator: () => HouseholdActions.getInviteLink({ id }, () => setIsOwn(true), tellRefusal(dispatch)),
    isOn: Boolean(id),
    eachVisit: true,
    isOwn: true,
  });
  const link = stored?.householdId === id ? stored.data.invite_link : undefined;
  return (
    <InviteByLink
      {...texts}
      link={link}
      inProgress={inProgress && !(isOwn && link)}
      onRetry={id ? onRetry : undefined}
    />
  );
}
