import messages from '#/i18n/messages';
import { colors } from '#/ui/theme/theme';

const { status } = messages.app.challenges;
const { TEXT_BLACK: dark, TEXT_WHITE: light } = colors;

/** The name and the colours of each state, the same on every tag and notice. */
export const STATUS_LOOKS = {
  new: { label: status.new, backgroundColor: colors.BACKGROUND_HIGHTLIGH_MEDIUM, color: light },
  locked: { label: messages.app.challenge.locked, backgroundColor: colors.TEXT_BLACK, color: light },
  progressPending: { label: status.progressPending, backgroundColor: colors.BACKGROUND_BEIGE, color: dark },
  underReview: { label: status.underReview, backgroundColor: colors.BACKGROUND_HIGHTLIGH_LIGHT, color: dark },
  inProgress: { label: status.isPendingProcess, backgroundColor: colors.BACKGROUND_GREY_DARK, color: dark },
  hidden: { label: status.hidden, backgroundColor: colors.TEXT_GREY_LIGHT, color: light },
  cantComplete: { label: status.cantComplete, backgroundColor: colors.BRAND_YELLOW, color: dark },
  done: { label: messages.app.commons.navigation.done, backgroundColor: colors.BACKGROUND_CONFIRM_LIGHT, color: dark },
};

export type ShownStatus = keyof typeof STATUS_LOOKS;
