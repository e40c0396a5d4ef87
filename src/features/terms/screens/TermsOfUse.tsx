import { TermsAndPrivacyScreen } from '../components/TermsAndPrivacyScreen';

export const TermsOfUse = () => <TermsAndPrivacyScreen withLastRevised />;
