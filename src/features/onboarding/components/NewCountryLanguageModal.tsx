import messages, { useText } from '#/i18n/messages';
import { DynamicModal } from '#/ui/sheet/DynamicModal';
import { onceVisible } from '#/ui/sheet/onceVisible';
import { NewChooseLanguage } from './NewChooseLanguage';
import { SheetTitle } from './SheetTitle';

type Props = { isVisible: boolean; close: () => void };

function NewCountryLanguageSheet({ isVisible, close }: Props) {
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

export const NewCountryLanguageModal = onceVisible(NewCountryLanguageSheet);
