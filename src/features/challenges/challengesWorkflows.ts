import { grpcGamificationClient } from '#/api/grpc/clients';
import { GRPC_ENDPOINTS } from '#/api/grpc/endpoints';
import { grpcCreateEndpoints } from '#/api/grpc/grpcCreateEndpoints';
import { outcomesOf } from '#/core/store/requestActions';
import { latest } from '#/core/workflow/watch';
import { ChallengeActions } from './challengesSlice';

export const getUsersChallengesHistorySaga = grpcCreateEndpoints({
  client: grpcGamificationClient,
  clientMethod: grpcGamificationClient.unaryCall,
  endpointRules: GRPC_ENDPOINTS.getUsersChallengesHistory,
  ...outcomesOf(ChallengeActions, 'getUsersChallengesHistory'),
});

export const getChallengesSaga = grpcCreateEndpoints({
  client: grpcGamificationClient,
  clientMethod: grpcGamificationClient.unaryCall,
  endpointRules: GRPC_ENDPOINTS.getChallenges,
  ...outcomesOf(ChallengeActions, 'getChallenges'),
});

export const challengeWatchers = () => [
  latest(ChallengeActions.getChallenges, getChallengesSaga),
  latest(ChallengeActions.getUsersChallengesHistory, getUsersChallengesHistorySaga),
];
