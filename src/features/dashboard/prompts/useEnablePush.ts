import { useState } from 'react';
import { useDispatch } from 'react-redux';
import { useSelect } from '#/core/store/useSelect';
import { selectEnabledEmailNotifications } from '#/core/user/userSelectors';
import { UserActions } from '#/core/user/userSlice';
import messages, { useText } from '#/i18n/messages';
import { isAndroid } from '#/services/deviceInfo';
import { askUser } from '#/ui/askUser';

const { androidModal } = messages.app.pushNotificationsSettings;
const { deny, allow } = messages.app.commons.navigation;

/** Asks for push notifications and saves the answer. `afterRequest` follows whatever comes of it. */
export function useEnablePush(afterRequest: () => void) {
  const text = useText();
  const dispatch = useDispatch();
  const wantsEmails = Boolean(useSelect(selectEnabledEmailNotifications));
  const [inProgress, setInProgress] = useState(false);

  const openAndroidPushNotificationsModal = () =>
    askUser(text(androidModal.text), text(androidModal.message), [
      { text: text(deny), style: 'cancel' },
      { text: text(allow) },
    ]);

  function finish() {
    setInProgress(false);
    afterRequest();
  }

  async function handleEnablePress() {
    setInProgress(true);
    const wantsPush = isAndroid() ? await openAndroidPushNotificationsModal() : true;
    dispatch(UserActions.updateNotifications(wantsPush, wantsEmails, finish, finish));
  }

  return { inProgress, handleEnablePress };
}
