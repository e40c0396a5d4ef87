import { useEffectEvent, useLayoutEffect, type ComponentProps } from 'react';
import { useDispatch } from 'react-redux';
import { tellRefusal } from '#/api/rest/tellRefusal';
import { useSelect } from '#/core/store/useSelect';
import { InviteByLink } from '#/ui/sharing/InviteByLink';
import { withStatusBarColor } from '#/ui/withStatusBarColor';
import { selectInviteLinkData, selectIsInProgress } from '../householdSelectors';
import { HouseholdActions } from '../householdSlice';

type Props = Omit<ComponentProps<typeof InviteByLink>, 'link' | 'inProgress' | 'onRetry'> & { id: string };

/** Fetches a household's link and offers it. The link of another household is never shown. */
function QRScreen({ id, ...texts }: Props) {
  const dispatch = useDispatch();
  const stored = useSelect(selectInviteLinkData);
  const inProgress = useSelect(selectIsInProgress);
  const load = () => dispatch(HouseholdActions.getInviteLink({ id }, undefined, tellRefusal(dispatch)));
  const loadNow = useEffectEvent(load);
  useLayoutEffect(() => {
    if (id) loadNow();
  }, [id]);
  const link = stored?.householdId === id ? stored.data.invite_link : undefined;
  return <InviteByLink {...texts} link={link} inProgress={inProgress} onRetry={id ? load : undefined} />;
}

export const QR = withStatusBarColor(QRScreen);
