import { useState } from 'react';
import { LostPinDrawing } from '#/features/stations/components/map/LostPinDrawing';
import messages, { useText } from '#/i18n/messages';
import { BottomPopup } from '#/ui/sheet/BottomPopup';

export type FailureTexts = { title?: string; description?: string };

/** Says why the wizard can't go on. */
export function FailurePopup({ failure, onClose }: { failure?: FailureTexts; onClose: () => void }) {
  const text = useText();
  // The texts stay while it slides away.
  const [shown, setShown] = useState(failure);
  if (failure && failure !== shown) setShown(failure);
  return (
    <BottomPopup
      {...shown}
      isVisible={Boolean(failure)}
      image={LostPinDrawing}
      styleImage={{ width: 120, height: 120 }}
      buttonCloseText={text(messages.app.commons.navigation.close)}
      onClosePress={onClose}
    />
  );
}
