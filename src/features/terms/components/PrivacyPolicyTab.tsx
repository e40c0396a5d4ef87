import messages, { useText } from '#/i18n/messages';
import { colors } from '#/ui/theme/theme';
import { getPrivacyPolicyListData } from '../legalLines';
import { openLegalText } from '#/services/links/openLegalText';
import { List } from './List';

export function PrivacyPolicyTab({ linkPrivacyPolicy }: { linkPrivacyPolicy: string }) {
  const text = useText();
  return (
    <List
      data={getPrivacyPolicyListData(text)}
      indexColor={colors.BRAND_BLUE}
      buttonText={text(messages.app.termsAndPrivacy.tabs.privacyPolicy.button.text)}
      onButtonPress={() => openLegalText(linkPrivacyPolicy)}
    />
  );
}
