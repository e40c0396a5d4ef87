import type { RegisterStationInfo } from '#/api/records/stationKind';
import type { MlResult } from './wizardParams';

export const PredictedStatuses = {
  Reject: 'REJECT',
  Approve: 'APPROVE',
  Pending: 'PENDING',
  Review: 'REVIEW',
} as const;
export type PredictedStatus = (typeof PredictedStatuses)[keyof typeof PredictedStatuses];

/** The last try is accepted, whatever it shows. */
export const ML_TRIES = 3;
export const AI_BASED_IDENTIFICATION_TRIES = 1;
export const NO_STATION = 'no_station';

type Thresholds = { reject: number; approve: number };

export function checkPredictedStatus(
  { predicted_label: label, predicted_confidence: confidence = NaN }: MlResult,
  { reject, approve }: Thresholds,
): PredictedStatus {
  if (label === NO_STATION) return confidence > reject ? PredictedStatuses.Reject : PredictedStatuses.Review;
  if (confidence > approve) return PredictedStatuses.Approve;
  return confidence >= reject && confidence <= approve ? PredictedStatuses.Pending : PredictedStatuses.Reject;
}

export const getBinFromPredictedLabel = (kinds: RegisterStationInfo[] | undefined, label: string | undefined) =>
  kinds?.find(({ data }) => data.is_ml_active && data.bin_ml_id && data.bin_ml_id === label);
