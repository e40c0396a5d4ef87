import { withStatusBarColor } from '#/ui/withStatusBarColor';
import { TermsAndPrivacyScreen } from '../components/TermsAndPrivacyScreen';

export const TermsOfUse = withStatusBarColor(() => <TermsAndPrivacyScreen withLastRevised />);
