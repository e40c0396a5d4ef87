import messages, { type FormatText } from '#/i18n/messages';
import { PrivacyPolicyTab } from './components/PrivacyPolicyTab';
import { TermsOfUseTab } from './components/TermsOfUseTab';

export const tabTypes = { TERMS_OF_USE: 'termsOfUse', PRIVCY_POLICY: 'privacyPolicy' } as const;

const { termsOfUse, privacyPolicy } = messages.app.termsAndPrivacy.tabs;

export const getRoutes = (text: FormatText) => [
  { key: tabTypes.TERMS_OF_USE, title: text(termsOfUse.title) },
  { key: tabTypes.PRIVCY_POLICY, title: text(privacyPolicy.title) },
];

export const sceneMap = {
  [tabTypes.TERMS_OF_USE]: TermsOfUseTab,
  [tabTypes.PRIVCY_POLICY]: PrivacyPolicyTab,
};
