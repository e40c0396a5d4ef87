import messages, { useText } from '#/i18n/messages';
import { BottomPopup } from '#/ui/sheet/BottomPopup';

const { title, description } = messages.app.settings.emailVerify.newUserInterval;

/** Explains why a new account has to wait. */
export function FirstWeekPopup({ isVisible, onClose }: { isVisible: boolean; onClose: () => void }) {
  const text = useText();
  return (
    <BottomPopup
      isVisible={isVisible}
      title={text(title)}
      description={text(description)}
      buttonCloseText={text(messages.app.commons.navigation.close)}
      onClosePress={onClose}
    />
  );
}
