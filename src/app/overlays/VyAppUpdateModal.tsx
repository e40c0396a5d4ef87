import messages, { useText } from '#/i18n/messages';
import { BottomPopup } from '#/ui/sheet/BottomPopup';
import { openAppStorePage } from '#/services/links/openAppStorePage';
import type { PopupProps } from './popup';

const { updatePopup, forceUpdatePopup } = messages.app.app;

/** The service no longer speaks with this version: there is no way past this popup. */
export function VyAppUpdateModal({ isVisible }: Pick<PopupProps, 'isVisible'>) {
  const text = useText();
  return (
    <BottomPopup
      isVisible={isVisible}
      title={text(updatePopup.title)}
      description={text(forceUpdatePopup.description)}
      buttonPrimaryText={text(updatePopup.buttonUpdate)}
      onPrimaryPress={openAppStorePage}
      dismissOnPanDown={false}
      pressBehavior="none"
    />
  );
}
