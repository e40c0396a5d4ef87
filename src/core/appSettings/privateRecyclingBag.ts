import messages, { formatMessage } from '#/i18n/messages';
import { colors } from '#/assets/colors';
import { RECYCLING_GROUPS } from '../constants';

/** The bag that receives scans: the user's own, or a household's with its record as `data`. */
export type SelectedRecyclingBag = {
  id: string;
  name: string;
  type: string;
  color: string;
  data: Record<string, unknown> | null;
};

/** The user's own bag, named in the language in force. */
export const privateRecyclingBag = (): SelectedRecyclingBag => ({
  id: '',
  name: formatMessage(messages.app.houseHold.privateBag),
  type: RECYCLING_GROUPS.PRIVATE,
  color: colors.BACKGROUND_CONFIRM_LIGHT,
  data: {},
});
