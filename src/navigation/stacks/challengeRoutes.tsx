import { STATUS_BAR_CONFIGS } from '#/core/limits';
import {
  CHALLENGE_IMAGE_AMOUNT_SELECT,
  CHALLENGE_IMAGE_BASE_SUCCESS,
  CHALLENGE_IMAGE_LAST_CHECK,
  CHALLENGE_IMAGE_UPLOAD,
  CHALLENGES_HISTORY,
} from '#/core/routes';
import messages from '#/i18n/messages';
import { lazyComponent } from '#/platform/lazyComponent';
import { VyHeaderBackButton } from '#/ui/header/VyHeaderBackButton';
import { colors } from '#/ui/theme/theme';
import { headerStyles } from '../headerStyles';
import { hidden, titled, type StackRoute } from './StackRoute';

export const paleGreenHeader = {
  headerStyle: headerStyles.headerStyleGreenLight,
  headerTintColor: colors.TEXT_BLACK,
  headerLeft: () => <VyHeaderBackButton color={colors.TEXT_BLACK} />,
};

/** Four tabs have it. */
export const trophyDetails = {
  statusBar: STATUS_BAR_CONFIGS.WHITE,
  screen: lazyComponent(() => import('#/features/challenges/screens/TrophyDetails'), 'TrophyDetails'),
};

/** The history of lotteries, which the journey and the dashboard both have. */
export const challengesHistory: StackRoute = {
  name: CHALLENGES_HISTORY,
  screen: lazyComponent(() => import('#/features/prizes/screens/ChallengesHistory'), 'ChallengesHistory'),
  header: {
    ...titled(messages.app.challenges.history.title),
    ...paleGreenHeader,
  },
};

/** The steps of a challenge that asks for photos; three tabs have them. */
export const imageChallengeRoutes: StackRoute[] = [
  {
    name: CHALLENGE_IMAGE_AMOUNT_SELECT,
    screen: lazyComponent(() => import('#/features/imageChallenge/screens/AmountSelect'), 'AmountSelect'),
  },
  {
    name: CHALLENGE_IMAGE_UPLOAD,
    screen: lazyComponent(() => import('#/features/imageChallenge/screens/ImageUpload'), 'ImageUpload'),
  },
  {
    name: CHALLENGE_IMAGE_LAST_CHECK,
    screen: lazyComponent(() => import('#/features/imageChallenge/screens/ImageLastCheck'), 'ImageLastCheck'),
  },
  {
    name: CHALLENGE_IMAGE_BASE_SUCCESS,
    screen: lazyComponent(
      () => import('#/features/imageChallenge/screens/ImageChallengeSuccess'),
      'ImageChallengeSuccess',
    ),
  },
].map((step) => ({ ...step, header: hidden, statusBar: STATUS_BAR_CONFIGS.WHITE }));
