import { TermsAndPrivacyScreen } from '../components/TermsAndPrivacyScreen';

export const PrivacyPolicy = () => <TermsAndPrivacyScreen type="policy" withLastRevised />;
