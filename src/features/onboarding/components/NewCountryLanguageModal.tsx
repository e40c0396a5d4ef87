import { DynamicModal } from '#/ui/sheet/DynamicModal';
import { onceVisible } from '#/ui/sheet/onceVisible';
import { NewChooseLanguage } from './NewChooseLanguage';
import { CountrySheetTitle } from './CountrySheetTitle';

type Props = { isVisible: boolean; close: () => void };

function NewCountryLanguageSheet({ isVisible, close }: Props) {
  return (
    <DynamicModal
      isVisible={isVisible}
      onClose={close}
      showCloseButtonHeader
      onCloseButtonPress={close}
      handleComponent={() => <CountrySheetTitle />}
    >
      <NewChooseLanguage close={close} />
    </DynamicModal>
  );
}

export const NewCountryLanguageModal = onceVisible(NewCountryLanguageSheet);
