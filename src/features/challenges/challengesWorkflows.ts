import { gamificationSaga } from '#/api/grpc/gamificationSaga';
import { latest } from '#/core/workflow/watch';
import { ChallengeActions } from './challengesSlice';

export const getUsersChallengesHistorySaga = gamificationSaga(ChallengeActions, 'getUsersChallengesHistory');

export const getChallengesSaga = gamificationSaga(ChallengeActions, 'getChallenges');

export const challengeWatchers = () => [
  latest(ChallengeActions.getChallenges, getChallengesSaga),
  latest(ChallengeActions.getUsersChallengesHistory, getUsersChallengesHistorySaga),
];
