import { StyleSheet, type ColorValue } from 'react-native';
import { selectPrivacyPolicyLink, selectTermsOfUseLink } from '#/core/appInfo/appInfoSelectors';
import { useSelect } from '#/core/store/useSelect';
import { openLegalText } from '#/services/links/openLegalText';
import messages, { useText } from '#/i18n/messages';
import { TextPart } from '#/platform/textParts';
import { TextLink } from './text/TextLink';

type Props = { color: ColorValue; /** Stands after the first link. */ separator?: string };

/** The end of a sentence: the terms of use and the privacy policy, each a link. */
export function LegalLinks({ color, separator = ' ' }: Props) {
  const text = useText();
  const termsOfUse = useSelect(selectTermsOfUseLink);
  const privacyPolicy = useSelect(selectPrivacyPolicyLink);
  const { commons, onboarding } = messages.app;
  const style = [styles.link, { color }];
  return (
    <>
      <TextLink style={style} onPress={() => openLegalText(termsOfUse)}>
        {text(onboarding.consent.terms)}
      </TextLink>
      <TextPart>{`${separator}${text(commons.and)} `}</TextPart>
      <TextLink style={style} onPress={() => openLegalText(privacyPolicy)}>
        {text(onboarding.consent.privacyPolicy)}
      </TextLink>
    </>
  );
}

const styles = StyleSheet.create({
  link: { textDecorationLine: 'underline' },
});
