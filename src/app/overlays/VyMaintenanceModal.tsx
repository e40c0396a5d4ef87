import messages, { useText } from '#/i18n/messages';
import { WorksDrawing } from '#/navigation/maintenance/WorksDrawing';
import { BottomPopup } from '#/ui/sheet/BottomPopup';
import type { PopupProps } from './popup';

/** The service has failed to answer. */
export function VyMaintenanceModal({ isVisible, setStatus }: PopupProps) {
  const text = useText();
  return (
    <BottomPopup
      isVisible={isVisible}
      image={WorksDrawing}
      title={text(messages.app.app.maintenancePopup.text)}
      buttonCloseText={text(messages.app.commons.navigation.close)}
      onClosePress={() => setStatus(false)}
    />
  );
}
