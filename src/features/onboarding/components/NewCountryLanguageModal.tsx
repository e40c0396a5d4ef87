import messages, { useText } from '#/i18n/messages';
import { DynamicModal } from '#/ui/sheet/DynamicModal';
import { NewChooseLanguage } from './NewChooseLanguage';
import { SheetTitle } from './SheetTitle';

type Props = { isVisible: boolean; close: () => void };

export function NewCountryLanguageModal({ isVisible, close }: Props) {
  const text = useText();
  return (
    <DynamicModal
      isVisible={isVisible}
      onClose={close}
      showCloseButtonHeader
      onCloseButtonPress={close}
      accessibilityLabel={text(messages.app.countryPicker.onboarding)}
      handleComponent={() => <SheetTitle />}
    >
      <NewChooseLanguage close={close} />
    </DynamicModal>
  );
}
