import messages from '#/i18n/messages';
import { lazyComponent } from '#/platform/lazyComponent';
import { hidden, titled } from './StackRoute';

// The verification screens, which several stacks have under several names.

export const phoneEntry = {
  header: titled(messages.app.phoneVerifyScreen.header.title),
  screen: lazyComponent(() => import('#/features/verification/screens/PhoneVerifyScreen'), 'PhoneVerifyScreen'),
};

export const phoneCode = {
  screen: lazyComponent(
    () => import('#/features/verification/screens/PhoneVerifyCodeComponent'),
    'PhoneVerifyCodeComponent',
  ),
};

export const emailInbox = {
  header: hidden,
  screen: lazyComponent(() => import('#/features/verification/screens/EmailVerifyScreen'), 'EmailVerifyScreen'),
};

export const emailCode = {
  ...emailInbox,
  screen: lazyComponent(
    () => import('#/features/verification/screens/EmailVerifyCodeComponent'),
    'EmailVerifyCodeComponent',
  ),
};
