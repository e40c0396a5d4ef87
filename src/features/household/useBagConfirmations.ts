import { useState } from 'react';
import { useDispatch } from 'react-redux';
import { tellRefusal } from '#/api/rest/tellRefusal';
import { navigate, reset } from '#/core/navigation/navigationService';
import { RECYCLING_BAG } from '#/core/routes';
import { nameInSentence } from '#/core/text/nameInSentence';
import messages, { useText, type TextDescriptor } from '#/i18n/messages';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS, type AnalyticsEvent } from '#/services/analytics/events';
import { askUser } from '#/ui/askUser';
import { useRequest } from '#/ui/useRequest';
import { HouseholdActions } from './householdSlice';

const { deleteBag, leaveBag, removeMember } = messages.app.household.settings;

type Question = Record<'title' | 'desc' | 'yes', TextDescriptor>;

/** What can't be undone with a bag; each asks first. */
export function useBagConfirmations({ id: groupId, name }: { id: string; name: string }) {
  const text = useText();
  const dispatch = useDispatch();
  const refused = tellRefusal(dispatch);
  const toBag = () => navigate(RECYCLING_BAG);
  const deletion = useRequest(HouseholdActions.deleteBag);
  const leaving = useRequest(HouseholdActions.leaveGroup);
  const removal = useRequest(HouseholdActions.removeGroupMember);
  const [removedId, setRemovedId] = useState<number>();

  async function confirm({ title, desc, yes }: Question, event: AnalyticsEvent, act: () => void, member = '') {
    const isSure = await askUser(text(title, { name, member }), text(desc, { name, member }), [
      { text: text(yes), style: 'destructive' },
      { text: text(messages.app.commons.navigation.cancel), style: 'cancel' },
    ]);
    if (isSure) act();
    void AnalyticsService.sendEvent(event, { type: isSure ? 'confirm' : 'cancel' });
  }

  return {
    isLeaving: leaving.isRunning,
    /** The member whose removal is on its way. */
    removedId: removal.isRunning ? removedId : undefined,
    askToDelete: () =>
      confirm(deleteBag.confirm, ANALYTICS_EVENTS.HOUSEHOLD_DELETE_BAG, () => {
        void deletion.send({ groupId });
        reset(RECYCLING_BAG);
      }),
    askToLeave: () =>
      confirm(
        leaveBag.confirm,
        ANALYTICS_EVENTS.HOUSEHOLD_LEAVE_BAG,
        () => void leaving.run({ groupId }).then(toBag).catch(refused),
      ),
    askToRemove(id: number, member: string) {
      function send() {
        setRemovedId(id);
        void removal
          .run({ groupId, memberAccountId: String(id) })
          .then(toBag)
          .catch(refused);
      }
      return confirm(removeMember.confirm, ANALYTICS_EVENTS.HOUSEHOLD_REMOVE_MEMBER, send, nameInSentence(member));
    },
  };
}
