import { useState } from 'react';
import messages, { useText } from '#/i18n/messages';
import { BottomPopup } from '#/ui/sheet/BottomPopup';

type Props = { title: string; description: string; onClose?: () => void };

/** Shows as soon as it is drawn, and once. */
export function VySuccessModal({ onClose, ...texts }: Props) {
  const text = useText();
  const [isVisible, setIsVisible] = useState(true);

  function close() {
    setIsVisible(false);
    onClose?.();
  }

  return (
    <BottomPopup
      {...texts}
      isVisible={isVisible}
      buttonCloseText={text(messages.app.commons.navigation.ok)}
      onClosePress={close}
    />
  );
}
