import { grpcGamificationClient } from '#/api/grpc/clients';
import { GRPC_ENDPOINTS } from '#/api/grpc/endpoints';
import { grpcCreateEndpoints } from '#/api/grpc/grpcCreateEndpoints';
import { latest } from '#/core/workflow/watch';
import { ChallengeActions } from './challengesSlice';

export const getUsersChallengesHistorySaga = grpcCreateEndpoints({
  client: grpcGamificationClient,
  clientMethod: grpcGamificationClient.unaryCall,
  endpointRules: GRPC_ENDPOINTS.getUsersChallengesHistory,
  success: ChallengeActions.getUsersChallengesHistorySuccess,
  fail: ChallengeActions.getUsersChallengesHistoryFail,
  error: ChallengeActions.getUsersChallengesHistoryError,
});

export const getChallengesSaga = grpcCreateEndpoints({
  client: grpcGamificationClient,
  clientMethod: grpcGamificationClient.unaryCall,
  endpointRules: GRPC_ENDPOINTS.getChallenges,
  success: ChallengeActions.getChallengesSuccess,
  fail: ChallengeActions.getChallengesFail,
  error: ChallengeActions.getChallengesError,
});

export const challengeWatchers = () => [
  latest(ChallengeActions.getChallenges, getChallengesSaga),
  latest(ChallengeActions.getUsersChallengesHistory, getUsersChallengesHistorySaga),
];
