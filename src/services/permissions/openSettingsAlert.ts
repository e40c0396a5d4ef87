import messages, { formatMessage } from '#/i18n/messages';
import { alert } from '#/platform/alert';
import { permissions } from '#/platform/permissions';

/** Offers to open the app's page in the phone's settings. Answers whether the user went there. */
export const openSettingsAlert = (title: string, message: string) =>
  new Promise<boolean>((resolve) => {
    const openSettings = () =>
      permissions
        .openSettings()
        .catch(() => undefined)
        .then(() => resolve(true));
    alert(title, message, [
      { text: formatMessage(messages.app.commons.navigation.cancel), style: 'cancel', onPress: () => resolve(false) },
      { text: formatMessage(messages.app.permissions.openSettings), onPress: openSettings },
    ]);
  });
