import messages, { useText } from '#/i18n/messages';
import { MaintenanceDrawing } from '#/navigation/maintenance/MaintenanceDrawing';
import { BottomPopup } from '#/ui/sheet/BottomPopup';
import type { PopupProps } from './popup';

/** The service has failed to answer. */
export function VyMaintenanceModal({ isVisible, setStatus }: PopupProps) {
  const text = useText();
  return (
    <BottomPopup
      isVisible={isVisible}
      image={MaintenanceDrawing}
      title={text(messages.app.app.maintenancePopup.text)}
      buttonCloseText={text(messages.app.commons.navigation.close)}
      onClosePress={() => setStatus(false)}
    />
  );
}
