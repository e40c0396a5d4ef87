import { withStatusBarColor } from '#/ui/withStatusBarColor';
import { TermsAndPrivacyScreen } from '../components/TermsAndPrivacyScreen';

export const PrivacyPolicy = withStatusBarColor(() => <TermsAndPrivacyScreen type="policy" withLastRevised />);
