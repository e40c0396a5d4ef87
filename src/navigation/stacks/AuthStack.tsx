import * as routes from '#/core/routes';
import { SplashBackground } from '#/features/signIn/components/SplashBackground';
import messages from '#/i18n/messages';
import { lazyComponent } from '#/platform/lazyComponent';
import { colors } from '#/ui/theme/theme';
import { STATUS_BAR_CONFIGS } from '#/ui/withStatusBarColor';
import { createStack } from './createStack';
import { hidden, titled, withBackButton, type StackRoutes } from './StackRoute';

const { AUTH_BLACK, BLACK } = STATUS_BAR_CONFIGS;

const authLinks = {
  linkRegister: routes.AUTH_REGISTER,
  linkForgotPassword: routes.AUTH_FORGOT_PASSWORD,
  linkRecoverPassword: routes.AUTH_RECOVER_PASSWORD,
  linkRecoverPasswordCode: routes.AUTH_RECOVER_PASSWORD_CODE,
  linkRecoverPasswordNewPass: routes.DASHBOARD_RECOVER_PASSWORD_NEW,
  linkTermsAndPrivacy: routes.AUTH_TERMS_AND_PRIVACY,
  linkTermsOfUse: routes.AUTH_TERMS_OF_USE,
  linkPrivacyPolicy: routes.AUTH_PRIVACY_POLICY,
};

export const authRoutes = {
  [routes.ONBOARDING_CAROUSAL]: {
    transition: 'fade',
    statusBar: AUTH_BLACK,
    screen: lazyComponent(
      () => import('#/features/onboarding/screens/OnboardingCarousal'),
      'OnboardingCarousal',
      SplashBackground,
    ),
  },
  [routes.ONBOARDING]: {
    statusBar: BLACK,
    screen: lazyComponent(
      () => import('#/features/onboarding/screens/PreRegistration'),
      'PreRegistration',
      SplashBackground,
    ),
  },
  [routes.AUTH_LOGIN]: {
    transition: 'fade',
    statusBar: AUTH_BLACK,
    props: authLinks,
    screen: lazyComponent(() => import('./authScreens'), 'Login', SplashBackground),
  },
  [routes.AUTH_FORGOT_PASSWORD]: {
    transition: 'fade',
    props: authLinks,
    screen: lazyComponent(() => import('./authScreens'), 'ForgotPassword'),
  },
  [routes.AUTH_POLICY_TERMS]: {
    header: titled(messages.app.auth.register.register),
    screen: lazyComponent(() => import('#/features/registration/screens/PolicyTermsScreen'), 'PolicyTermsScreen'),
  },
  [routes.AUTH_RECOVER_PASSWORD]: {
    transition: 'fade',
    props: authLinks,
    screen: lazyComponent(() => import('./authScreens'), 'RecoverPasswordScreen'),
  },
  [routes.RECOVER_PASSWORD_EXPIRED]: {
    screen: lazyComponent(() => import('./authScreens'), 'ExpiredPassword'),
  },
  [routes.AUTH_RECOVER_PASSWORD_CODE]: {
    transition: 'fade',
    props: authLinks,
    screen: lazyComponent(() => import('./authScreens'), 'RecoverPasswordCode'),
  },
  [routes.AUTH_REGISTER]: {
    transition: 'fade',
    statusBar: AUTH_BLACK,
    props: authLinks,
    screen: lazyComponent(() => import('./authScreens'), 'Register', SplashBackground),
  },
  [routes.AUTH_COUNTRY_LANGUAGE]: {
    header: titled(messages.app.countryLanguage.header.title),
    screen: lazyComponent(() => import('#/features/onboarding/screens/CountryLanguageScreen'), 'CountryLanguageScreen'),
  },
  [routes.AUTH_TERMS_AND_PRIVACY]: {
    header: withBackButton,
    props: authLinks,
    screen: lazyComponent(() => import('#/features/terms/screens/TermsAndPrivacy'), 'TermsAndPrivacy'),
  },
} satisfies StackRoutes;

/** A browser would let a card of the window's size grow with what it holds, and its last buttons out of reach. */
const cardStyle = { flex: 1, backgroundColor: colors.BACKGROUND_WHITE };

const Stack = createStack(authRoutes, { ...hidden, cardStyle });

type Props = { route: { params?: { firstInit?: boolean } } };

/** What a user sees who isn't signed in. */
export const AuthStack = ({ route }: Props) => (
  <Stack initialRouteName={route.params?.firstInit ? routes.ONBOARDING : routes.ONBOARDING_CAROUSAL} />
);
