import { useEffect, useRef } from 'react';
import messages, { useText } from '#/i18n/messages';
import { alert } from '#/platform/alert';

/** Every picture of the user hears of a failure, and one alert is enough for them all. */
let toldError = '';

/** Tells of a failure that comes up while the picture is shown. It is no fault of the picture if that was lost. */
export function useUploadAlert(error: string, canAlert: boolean, isLost: boolean) {
  const text = useText();
  const lastError = useRef(error);
  useEffect(() => {
    const isNew = error !== lastError.current;
    lastError.current = error;
    if (!error) toldError = '';
    if (!isNew || !canAlert || !error || error === toldError) return;
    toldError = error;
    const { title, description } = messages.app.settings.imageUpload.error;
    const why = isLost ? messages.app.form.error.unknown : description;
    alert(text(title), text(why), [{ text: text(messages.app.commons.navigation.cancel), style: 'cancel' }]);
  }, [error, canAlert, isLost, text]);
}
