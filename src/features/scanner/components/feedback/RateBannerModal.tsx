import { useState } from 'react';
import messages, { useText } from '#/i18n/messages';
import { DynamicModal } from '#/ui/sheet/DynamicModal';
import { onceVisible } from '#/ui/sheet/onceVisible';
import { InputModal } from './InputModal';
import { ThankYou } from './ThankYou';

type Props = { isVisible: boolean; onClosePress: () => void };

/** Asks what a photo has really shown, and thanks for the answer. */
function RateBannerSheet({ isVisible, onClosePress }: Props) {
  const text = useText();
  const [isThankYou, setIsThankYouModalVisible] = useState(false);

  function onDismiss() {
    setIsThankYouModalVisible(false);
    onClosePress();
  }

  return (
    <DynamicModal
      isVisible={isVisible}
      onDismiss={onDismiss}
      accessibilityLabel={text(messages.app.scanner.barcodeless.feedback.introTitle)}
      showCloseButtonHeader={isThankYou}
      onCloseButtonPress={onClosePress}
    >
      {isThankYou ? (
        <ThankYou />
      ) : (
        <InputModal onClosePress={onClosePress} onSent={() => setIsThankYouModalVisible(true)} />
      )}
    </DynamicModal>
  );
}

export const RateBannerModal = onceVisible(RateBannerSheet);
