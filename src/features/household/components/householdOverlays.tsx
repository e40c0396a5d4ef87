import { useDispatch } from 'react-redux';
import { selectIsGlobalMarket } from '#/core/appInfo/accessLevels';
import { HOUSEHOLD_ERROR_MESSAGES } from '#/core/constants';
import { useSelect } from '#/core/store/useSelect';
import { selectIsExceedGroupAmountModelVisible } from '#/features/stations/stationsSelectors';
import { StationsActions } from '#/features/stations/stationsSlice';
import { selectHouseholdErrorCode, selectIsVisibleHouseholdInvitingPopup } from '../householdSelectors';
import { HouseholdErrorPopup } from './HouseholdErrorPopup';
import { HouseholdInvitePopup } from './HouseholdInvitePopup';

/** An invitation, or why there is none. The global market has no shared bags. */
export function HouseholdInvitation() {
  const isOffered = !useSelect(selectIsGlobalMarket);
  const isInvited = useSelect(selectIsVisibleHouseholdInvitingPopup);
  const errorCode = useSelect(selectHouseholdErrorCode);
  return (
    <>
      <HouseholdInvitePopup isVisible={isOffered && isInvited} />
      <HouseholdErrorPopup isVisible={isOffered && Boolean(errorCode)} householdErrorCode={errorCode} />
    </>
  );
}

export function TooManyBags() {
  const dispatch = useDispatch();
  return (
    <HouseholdErrorPopup
      isVisible={useSelect(selectIsExceedGroupAmountModelVisible)}
      householdErrorCode={HOUSEHOLD_ERROR_MESSAGES.TOO_MANY_BAGS}
      onClosePress={() => dispatch(StationsActions.setExceedGroupAmountModelVisible(false))}
      isHideIcon
    />
  );
}
