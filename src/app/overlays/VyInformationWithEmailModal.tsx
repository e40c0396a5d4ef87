import { openEmailClient } from '#/core/links/openEmailClient';
import messages, { useText, type TextDescriptor } from '#/i18n/messages';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { BottomPopup } from '#/ui/sheet/BottomPopup';
import type { PopupProps } from './popup';

type Texts = { title: TextDescriptor; text: TextDescriptor; email: TextDescriptor };

const { descEmailBody, descEmailSubject } = messages.app.helpdesk.contactus;

/** Tells why the app has stopped the user, and whom to write to. */
export function VyInformationWithEmailModal({ title, text: reason, email, isVisible, setStatus }: PopupProps & Texts) {
  const text = useText();
  const writeToSupport = () =>
    openEmailClient({
      email: text(email),
      subject: text(descEmailSubject),
      body: text(descEmailBody, { userEmail: '', userPhone: '', email: '' }),
    });
  return (
    <BottomPopup
      isVisible={isVisible}
      title={text(title)}
      description={text(reason)}
      buttonPrimaryText={text(email)}
      buttonPrimaryVariant={BUTTON_VARIANTS.TRANSPARENT}
      onPrimaryPress={writeToSupport}
      buttonCloseText={text(messages.app.commons.navigation.close)}
      onClosePress={() => setStatus(false)}
    />
  );
}
