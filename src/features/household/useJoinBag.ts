import { useDispatch } from 'react-redux';
import type { HouseholdInvite } from '#/api/records/household';
import { tellRefusal } from '#/api/rest/tellRefusal';
import { navigate } from '#/core/navigation/navigationService';
import { RECYCLING_BAG } from '#/core/routes';
import { useRequest } from '#/ui/useRequest';
import { HouseholdActions } from './householdSlice';

/** Joins a bag, and leads to it; whoever has gone elsewhere meanwhile has a notice. */
export function useJoinBag() {
  const dispatch = useDispatch();
  const { run, isRunning } = useRequest(HouseholdActions.acceptInvite);
  const join = (item: HouseholdInvite) =>
    void run({ groupId: item._id, item })
      .then(() => navigate(RECYCLING_BAG))
      .catch(tellRefusal(dispatch));
  return { join, isRunning };
}
