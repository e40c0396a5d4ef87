import { isInReach, navigate, navigateAnotherStackWithParams } from '#/core/navigation/navigationService';
import {
  CHALLENGE_IMAGE_AMOUNT_SELECT,
  CHALLENGE_IMAGE_BASE_SUCCESS,
  CHALLENGE_IMAGE_LAST_CHECK,
  CHALLENGE_IMAGE_UPLOAD,
  JOURNEY_STACK,
} from '#/core/routes';
import type { ChallengeRecord } from '#/features/challenges/challengesSlice';

export const STEPS = [
  CHALLENGE_IMAGE_AMOUNT_SELECT,
  CHALLENGE_IMAGE_UPLOAD,
  CHALLENGE_IMAGE_LAST_CHECK,
  CHALLENGE_IMAGE_BASE_SUCCESS,
] as const;

/** Each step hands on what it was given, with what it adds. */
export type StepProps = {
  item: ChallengeRecord | undefined;
  itemsCount?: number;
  img?: { uri: string; base64: string };
  needsRecycling?: boolean;
};

/** In the tab where the user is, or in the journey where that has no such steps. */
export function openFirstStep(item: ChallengeRecord) {
  const step = item.showAmountScreen ? CHALLENGE_IMAGE_AMOUNT_SELECT : CHALLENGE_IMAGE_UPLOAD;
  if (isInReach(step)) navigate(step, { item });
  else navigateAnotherStackWithParams(JOURNEY_STACK, step, { item });
}
