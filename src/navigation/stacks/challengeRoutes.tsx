import {
  CHALLENGE_IMAGE_AMOUNT_SELECT,
  CHALLENGE_IMAGE_BASE_SUCCESS,
  CHALLENGE_IMAGE_LAST_CHECK,
  CHALLENGE_IMAGE_UPLOAD,
} from '#/core/routes';
import messages from '#/i18n/messages';
import { lazyComponent } from '#/platform/lazyComponent';
import { VyHeaderBackButton } from '#/ui/header/VyHeaderBackButton';
import { colors } from '#/ui/theme/theme';
import { STATUS_BAR_CONFIGS } from '#/ui/withStatusBarColor';
import { headerStyles } from '../headerStyles';
import { hidden, titled } from './StackRoute';

export const paleGreenHeader = {
  headerStyle: headerStyles.headerStyleGreenLight,
  headerTintColor: colors.TEXT_BLACK,
  headerLeft: () => <VyHeaderBackButton color={colors.TEXT_BLACK} />,
};

/** Four tabs have it. */
export const trophyDetails = {
  screen: lazyComponent(() => import('#/features/challenges/screens/TrophyDetails'), 'TrophyDetails'),
};

/** The history of lotteries, which the journey and the dashboard both have. */
export const challengesHistory = {
  screen: lazyComponent(() => import('#/features/prizes/screens/ChallengesHistory'), 'ChallengesHistory'),
  header: {
    ...titled(messages.app.challenges.history.title),
    ...paleGreenHeader,
  },
  statusBar: STATUS_BAR_CONFIGS.GREEN_LIGHT,
};

/** The steps of a challenge that asks for photos; three tabs have them. */
export const imageChallengeRoutes = {
  [CHALLENGE_IMAGE_AMOUNT_SELECT]: {
    header: hidden,
    screen: lazyComponent(() => import('#/features/imageChallenge/screens/AmountSelect'), 'AmountSelect'),
  },
  [CHALLENGE_IMAGE_UPLOAD]: {
    header: hidden,
    screen: lazyComponent(() => import('#/features/imageChallenge/screens/ImageUpload'), 'ImageUpload'),
  },
  [CHALLENGE_IMAGE_LAST_CHECK]: {
    header: hidden,
    screen: lazyComponent(() => import('#/features/imageChallenge/screens/ImageLastCheck'), 'ImageLastCheck'),
  },
  [CHALLENGE_IMAGE_BASE_SUCCESS]: {
    header: hidden,
    screen: lazyComponent(
      () => import('#/features/imageChallenge/screens/ImageChallengeSuccess'),
      'ImageChallengeSuccess',
    ),
  },
};
