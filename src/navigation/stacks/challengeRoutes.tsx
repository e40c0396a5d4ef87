import { STATUS_BAR_CONFIGS } from '#/core/limits';
import {
  CHALLENGE_IMAGE_AMOUNT_SELECT,
  CHALLENGE_IMAGE_BASE_SUCCESS,
  CHALLENGE_IMAGE_LAST_CHECK,
  CHALLENGE_IMAGE_UPLOAD,
  CHALLENGES_HISTORY,
} from '#/core/routes';
import messages from '#/i18n/messages';
import { VyHeaderBackButton } from '#/ui/header/VyHeaderBackButton';
import { colors } from '#/ui/theme/theme';
import { headerStyles } from '../headerStyles';
import { hidden, titled, type StackRoute } from './StackRoute';

export const paleGreenHeader = {
  headerStyle: headerStyles.headerStyleGreenLight,
  headerTintColor: colors.TEXT_BLACK,
};

/** The history of lotteries, which the journey and the dashboard both have. */
export const challengesHistory: StackRoute = {
  name: CHALLENGES_HISTORY,
  header: {
    ...titled(messages.app.challenges.history.title),
    ...paleGreenHeader,
    headerLeft: () => <VyHeaderBackButton color={colors.TEXT_BLACK} />,
  },
};

/** The steps of a challenge that asks for photos; three tabs have them. */
export const imageChallengeRoutes: StackRoute[] = [
  CHALLENGE_IMAGE_AMOUNT_SELECT,
  CHALLENGE_IMAGE_UPLOAD,
  CHALLENGE_IMAGE_LAST_CHECK,
  CHALLENGE_IMAGE_BASE_SUCCESS,
].map((name) => ({ name, header: hidden, statusBar: STATUS_BAR_CONFIGS.WHITE }));
