import { isInReach, navigate, navigateAnotherStackWithParams } from '#/core/navigation/navigationService';
import { CHALLENGE_IMAGE_AMOUNT_SELECT, CHALLENGE_IMAGE_UPLOAD, JOURNEY_STACK } from '#/core/routes';
import type { ChallengeRecord } from '#/features/challenges/challengesSlice';
import { openFirstStep } from './steps';

jest.mock('#/core/navigation/navigationService');

test('a challenge opens its first step, in the journey where the tab has none', () => {
  const [cups, litter] = [{ showAmountScreen: true }, { showAmountScreen: false }] as ChallengeRecord[];
  jest.mocked(isInReach).mockReturnValueOnce(true).mockReturnValueOnce(false);
  openFirstStep(cups!);
  openFirstStep(litter!);
  expect(navigate).toHaveBeenCalledWith(CHALLENGE_IMAGE_AMOUNT_SELECT, { item: cups });
  expect(navigateAnotherStackWithParams).toHaveBeenCalledWith(JOURNEY_STACK, CHALLENGE_IMAGE_UPLOAD, { item: litter });
});
