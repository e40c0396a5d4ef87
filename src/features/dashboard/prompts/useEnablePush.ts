import { useState } from 'react';
import messages, { useText } from '#/i18n/messages';
import { isAndroid } from '#/services/deviceInfo';
import { askUser } from '#/ui/askUser';
import { useSaveNotificationPreferences } from '#/ui/useSaveNotificationPreferences';

const { androidModal } = messages.app.pushNotificationsSettings;
const { deny, allow } = messages.app.commons.navigation;

/** Asks for push notifications and saves the answer. `afterRequest` follows whatever comes of it. */
export function useEnablePush(afterRequest: () => void) {
  const text = useText();
  const { save } = useSaveNotificationPreferences();
  const [inProgress, setInProgress] = useState(false);

  const openAndroidPushNotificationsModal = () =>
    askUser(text(androidModal.text), text(androidModal.message), [
      { text: text(deny), style: 'cancel' },
      { text: text(allow) },
    ]);

  async function handleEnablePress() {
    setInProgress(true);
    const wantsPush = isAndroid() ? await openAndroidPushNotificationsModal() : true;
    await save(wantsPush);
    setInProgress(false);
    afterRequest();
  }

  return { inProgress, handleEnablePress };
}
