import messages, { useText } from '#/i18n/messages';
import { getTermsOfUseListData } from '../legalLines';
import { openLegalText } from '#/services/links/openLegalText';
import { List } from './List';

export function TermsOfUseTab({ linkTermsOfUse }: { linkTermsOfUse: string }) {
  const text = useText();
  return (
    <List
      data={getTermsOfUseListData(text)}
      buttonText={text(messages.app.termsAndPrivacy.tabs.termsOfUse.button.text)}
      onButtonPress={() => openLegalText(linkTermsOfUse)}
    />
  );
}
