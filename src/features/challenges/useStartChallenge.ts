import { useDispatch } from 'react-redux';
import { readRefusal } from '#/api/rest/readRefusal';
import { tellRefusal } from '#/api/rest/tellRefusal';
import { IMAGE_RECYCLING } from '#/core/constants';
import { openFirstStep } from '#/features/imageChallenge/steps';
import { deviceInfo } from '#/services/deviceInfo';
import { useRequest } from '#/ui/useRequest';
import type { ChallengeRecord } from './challengesSlice';
import { TrophiesActions } from './trophiesSlice';

/**
 * Asks the service to let the user begin a challenge, opens its photo steps if it has any, and tells whether it began.
 * Nothing comes of it once it isn't wanted any more.
 */
export function useStartChallenge() {
  const dispatch = useDispatch();
  const { run, isRunning } = useRequest(TrophiesActions.validateTrophy);

  const forgetRefusal = () => dispatch(TrophiesActions.validateTrophyError({ error: null }));

  function start(item: ChallengeRecord, isWanted = () => true) {
    forgetRefusal();
    return run({ item, deviceUID: deviceInfo.deviceUID }).then(
      () => {
        if (!isWanted()) return false;
        if (item.trophyType === IMAGE_RECYCLING) openFirstStep(item);
        return true;
      },
      (refusal: unknown) => {
        const { isCancelled, code } = readRefusal(refusal);
        // One with a code is in the store, and has its sheet. Who has left would find it there the next time.
        if (isCancelled || !isWanted()) forgetRefusal();
        else if (!code) tellRefusal(dispatch)(refusal);
        return false;
      },
    );
  }
  return { start, isRunning };
}
