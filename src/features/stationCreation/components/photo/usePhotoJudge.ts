import { useRef, useState } from 'react';
import { readRefusal } from '#/api/rest/readRefusal';
import { selectMLStationReview, selectMLStationReviewAutomatic } from '#/core/appInfo/accessLevels';
import { selectMLStationThresholdApprove, selectMLStationThresholdReject } from '#/core/appInfo/appInfoSelectors';
import { getValueFromPath } from '#/core/data/getValueFromPath';
import { useSelect } from '#/core/store/useSelect';
import { sleep } from '#/core/time/sleep';
import { StationActions } from '#/features/stations/stationSlice';
import { useRequest } from '#/ui/useRequest';
import { TIMED_OUT } from '../../PeltarionService';
import {
  AI_BASED_IDENTIFICATION_TRIES,
  checkPredictedStatus,
  ML_TRIES,
  NO_STATION,
  PredictedStatuses,
} from '../../photoVerdict';
import type { MlResult, WizardParams } from '../../wizardParams';
import { photoEvents } from './photoEvents';

const { Approve, Reject, Review } = PredictedStatuses;
const DONE_PAUSE = 1000;
const OUT_OF_TRIES: MlResult = { predicted_status: Review, predicted_label: NO_STATION, predicted_confidence: 0 };

type Photo = NonNullable<WizardParams['img']>;

/** Has photos judged, and counts the tries of one visit to the photo step. */
export function usePhotoJudge(params: WizardParams) {
  const isSemiAutomatic = useSelect(selectMLStationReview);
  const isAutomatic = useSelect(selectMLStationReviewAutomatic);
  const reject = useSelect(selectMLStationThresholdReject);
  const approve = useSelect(selectMLStationThresholdApprove);
  const classify = useRequest(StationActions.classifyStationPhoto);
  const identify = useRequest(StationActions.getAiBasedStationIdentification);
  const [phase, setPhase] = useState<'checking' | 'done'>();
  const tries = useRef(0);
  const result = useRef<MlResult>(undefined);

  const review = isAutomatic ? 'auto' : isSemiAutomatic ? 'manual' : 'none';
  const { sendPhotoEvent, sendErrorEvent } = photoEvents(params, review);

  async function checkDone() {
    setPhase('done');
    await sleep(DONE_PAUSE);
    return 'accepted' as const;
  }

  /** A photo that nobody could judge has no result. */
  const judge = ({ base64 }: Photo) =>
    classify.run({ base64 }).then(
      (answer): MlResult => ({ ...answer, predicted_status: checkPredictedStatus(answer, { reject, approve }) }),
      (failure) => {
        if (readRefusal(failure).isCancelled) throw failure;
        if (getValueFromPath(failure, 'errno') === TIMED_OUT) sendErrorEvent('tryAgain', 'timeout');
        return undefined;
      },
    );

  async function checkMLResult(img: Photo): Promise<'accepted' | 'noResult' | { otherLabel?: string }> {
    if (review === 'none' || !params.isMLActive) {
      sendPhotoEvent(result.current);
      return 'accepted';
    }
    if (tries.current >= ML_TRIES) {
      result.current = OUT_OF_TRIES;
      sendPhotoEvent(OUT_OF_TRIES);
      return checkDone();
    }

    setPhase('checking');
    const verdict = await judge(img);
    result.current = verdict;
    tries.current += 1;
    sendPhotoEvent(verdict, true);
    if (!verdict || tries.current === ML_TRIES) return checkDone();

    const label = verdict.predicted_label;
    if (label !== NO_STATION && label !== params.binMLId) {
      sendErrorEvent('wrongStation');
      return { otherLabel: label };
    }
    if (verdict.predicted_status !== Reject) return checkDone();
    sendErrorEvent('tryAgain', label === NO_STATION ? 'notDetected' : undefined);
    return 'noResult';
  }

  /** Answers what the materials step is to be told, or nothing when the photo shows no bins. */
  async function checkGetMaterialPrediction(img: Photo): Promise<WizardParams | undefined> {
    const mlTries = tries.current;
    if (mlTries >= AI_BASED_IDENTIFICATION_TRIES) {
      sendPhotoEvent(undefined);
      return { station_status: 'ERROR' };
    }
    setPhase('checking');
    const answer = await identify.run({ img, stationTypeId: params.stationTypeId ?? '' });
    tries.current += 1;
    sendPhotoEvent(undefined, true);
    if (!answer || answer.station_status !== Approve) return undefined;
    return { mlResult: { predicted_status: Approve, mlTries }, selectedMaterials: answer.material_types };
  }

  return {
    phase,
    end: () => setPhase(undefined),
    checkMLResult,
    checkGetMaterialPrediction,
    mlResult: () => ({ ...result.current, mlTries: tries.current }),
    sendErrorEvent,
  };
}
