import { useDispatch } from 'react-redux';
import { readRefusal } from '#/api/rest/readRefusal';
import { tellRefusal } from '#/api/rest/tellRefusal';
import { useRequest } from '#/core/store/useRequest';
import { deviceInfo } from '#/services/deviceInfo';
import type { ChallengeRecord } from './challengesSlice';
import { TrophiesActions } from './trophiesSlice';

/** Asks the service to let the user begin a challenge, and tells whether it did. */
export function useStartChallenge() {
  const dispatch = useDispatch();
  const validate = useRequest(TrophiesActions.validateTrophy);
  return (item: ChallengeRecord) => {
    dispatch(TrophiesActions.validateTrophyError({ error: null }));
    return validate({ item, deviceUID: deviceInfo.deviceUID }).then(
      () => true,
      (refusal: unknown) => {
        // One with a code is in the store, and has its sheet.
        if (!readRefusal(refusal).code) tellRefusal(dispatch)(refusal);
        return false;
      },
    );
  };
}
