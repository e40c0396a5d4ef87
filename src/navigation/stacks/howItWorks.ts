import messages from '#/i18n/messages';
import { lazyComponent } from '#/platform/lazyComponent';
import { titled } from './StackRoute';

/** The scanner and the dashboard both have it, each under a name of its own. */
export const howItWorks = {
  header: titled(messages.app.dashboard.link.howItWorks),
  screen: lazyComponent(() => import('#/features/howItWorks/screens/VyHowItWorks'), 'VyHowItWorks'),
};
