import type { Reject, Resolve } from '#/core/store/fetchState';
import { useSelect } from '#/core/store/useSelect';
import { selectEnabledEmailNotifications } from '#/core/user/userSelectors';
import { UserActions } from '#/core/user/userSlice';
import { useRequest } from './useRequest';

type Preferences = { push: boolean; emails: boolean };

const updateNotifications = ({ push, emails }: Preferences, resolve: Resolve, reject: Reject) =>
  UserActions.updateNotifications(push, emails, resolve, reject);

/** Saves whether the user wants push notifications, and e-mails too where that is asked. */
export function useSaveNotificationPreferences() {
  const wantsEmails = Boolean(useSelect(selectEnabledEmailNotifications));
  const { send, isRunning } = useRequest(updateNotifications);
  return { save: (push: boolean, emails = wantsEmails) => send({ push, emails }), isRunning };
}
