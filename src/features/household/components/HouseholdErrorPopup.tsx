import { useDispatch } from 'react-redux';
import { HOUSEHOLD_ERROR_MESSAGES as CODES } from '#/core/constants';
import { GROUP_MAX_LIMIT } from '#/core/limits';
import messages, { useText, type TextDescriptor } from '#/i18n/messages';
import { RefusalSheet } from '#/ui/sharing/RefusalSheet';
import { useLastGiven } from '#/core/components/useLastGiven';
import { HouseholdActions } from '../householdSlice';

const { error } = messages.app.recyclingGroup;
const { tooManyBags } = messages.app.household.error;

const TEXTS = new Map<string | undefined, [title: TextDescriptor, body: TextDescriptor]>([
  [CODES.GROUP_MAX_MEMBERS, [error.title.group_max_members, error.group_max_members]],
  [CODES.GROUP_CANNOT_INVITE_YOURSELF, [error.title.group_cannot_invite_yourself, error.group_cannot_invite_yourself]],
  [CODES.GROUP_SHARE_LINK_EXPIRED, [error.title.group_share_link_expired, error.group_share_link_expired]],
  [CODES.GROUP_MAX_LIMIT, [error.title.group_max_limit, error.group_max_limit]],
  [CODES.TOO_MANY_BAGS, [tooManyBags.title, tooManyBags.dec]],
]);

type Props = {
  isVisible: boolean;
  householdErrorCode?: string | null;
  /** Runs once for each showing, however it is closed. By default the code and the invitation are forgotten. */
  onClosePress?: () => void;
  isHideIcon?: boolean;
};

/** Explains why a bag can't be joined or created. */
export function HouseholdErrorPopup({ isVisible, householdErrorCode, onClosePress, isHideIcon = false }: Props) {
  const text = useText();
  const dispatch = useDispatch();
  const [title, body] = TEXTS.get(useLastGiven(householdErrorCode)) ?? [error.title.defaultError, error.defaultError];

  function forget() {
    dispatch(HouseholdActions.setHouseholdInviteDetails(null));
    dispatch(HouseholdActions.setHouseholdErrorCode(null));
  }
  const close = onClosePress ?? forget;

  return (
    <RefusalSheet
      isVisible={isVisible}
      title={text(title)}
      description={text(body, { max: GROUP_MAX_LIMIT })}
      closeButtonText={text(messages.app.commons.navigation.close)}
      close={close}
      isHideIcon={isHideIcon}
    />
  );
}
