import { STATUS_BAR_CONFIGS } from '#/core/limits';
import {
  CHARITY_DETAILS_IMPACT,
  HISTORY,
  IMPACT,
  PHONE_VERIFY_CODE,
  PHONE_VERIFY_SCREEN,
  PROFILE,
  SETTINGS,
  SETTINGS_EMAIL_VERIFY_CODE,
  SETTINGS_EMAIL_VERIFY_SCREEN,
  TROPHY_CASES,
  TROPHY_DETAILS,
} from '#/core/routes';
import messages from '#/i18n/messages';
import { defaultNavigationOptions } from '../headerStyles';
import { createStack } from './createStack';
import { hidden, titled, withBackButton, type StackRoute } from './StackRoute';

const { GREEN_DARK, WHITE } = STATUS_BAR_CONFIGS;

export const profileRoutes: StackRoute[] = [
  { name: PROFILE, header: hidden, statusBar: GREEN_DARK },
  { name: IMPACT, header: hidden, statusBar: GREEN_DARK },
  { name: SETTINGS, statusBar: WHITE },
  { name: CHARITY_DETAILS_IMPACT, statusBar: GREEN_DARK },
  { name: TROPHY_CASES, header: titled(messages.app.profile.trophyCase.title), statusBar: WHITE },
  { name: HISTORY, header: withBackButton, statusBar: WHITE },
  { name: SETTINGS_EMAIL_VERIFY_SCREEN, header: hidden, statusBar: WHITE },
  { name: SETTINGS_EMAIL_VERIFY_CODE, header: hidden, statusBar: WHITE },
  { name: PHONE_VERIFY_SCREEN },
  { name: PHONE_VERIFY_CODE },
  { name: TROPHY_DETAILS, statusBar: WHITE },
];

export const ProfileStack = createStack(profileRoutes, defaultNavigationOptions());
