import type { Kept } from '#/app/start/refetch';
import type { UserStreak } from '../proto/tobrin/gamification/v1/streak';
import {
  normalizeChallenges,
  normalizeChallengesHistory,
  normalizeGamificationUpdatesStream,
  normalizeLotteries,
  normalizeLotteriesHistory,
  normalizeTokenCheck,
  normalizeUserStreak,
} from './normalizers';

/** Each is also the name of the client's operation that performs it. */
export const GRPC_CALL_TYPES = { UNARY_CALL: 'unaryCall', STREAM_CALL: 'streamCall' } as const;

const { UNARY_CALL, STREAM_CALL } = GRPC_CALL_TYPES;

export type GrpcEndpointRules = {
  /** Of the generated service client. */
  method: string;
  requestClass: string;
  type: (typeof GRPC_CALL_TYPES)[keyof typeof GRPC_CALL_TYPES];
  /** Reshapes each reply on its way to the store. */
  normalize?: (reply: never) => unknown;
  /** Status codes that the caller handles itself; `HANDLE_ALL_MANUALLY` stands for every one. */
  errorCodes?: readonly number[];
  /** The service must not do it twice, and the user is told when it may have been done. */
  once?: true;
  /** The endpoints whose answers it makes out of date. */
  changes?: readonly Kept[];
};

export const GRPC_ENDPOINTS = {
  gamificationUpdatesStream: {
    method: 'gamificationUpdatesStream',
    requestClass: 'GamificationStreamRequest',
    type: STREAM_CALL,
    normalize: normalizeGamificationUpdatesStream,
  },
  getLevels: { method: 'getLevels', requestClass: 'LevelsRequest', type: UNARY_CALL },
  getUserGamificationState: { method: 'getUserGamificationState', requestClass: 'Empty', type: UNARY_CALL },
  getActiveMissions: { method: 'getUserActiveMission', requestClass: 'UserActiveMissionRequest', type: UNARY_CALL },
  getMissionsHistory: { method: 'getUserMissionsHistory', requestClass: 'UserMissionHistoryRequest', type: UNARY_CALL },
  getActiveStreaks: {
    method: 'getUserStreaks',
    requestClass: 'UserStreaksRequest',
    type: UNARY_CALL,
    normalize: normalizeUserStreak<UserStreak>,
  },
  authCheckToken: {
    method: 'checkToken',
    requestClass: 'TokenCheckRequest',
    type: UNARY_CALL,
    normalize: normalizeTokenCheck,
  },
  getActiveLotteries: {
    method: 'getLotteries',
    requestClass: 'GetLotteriesRequest',
    type: UNARY_CALL,
    normalize: normalizeLotteries,
  },
  getLotteriesHistory: {
    method: 'getLotteriesHistory',
    requestClass: 'GetLotteriesHistoryRequest',
    type: UNARY_CALL,
    normalize: normalizeLotteriesHistory,
  },
  getUsersChallengesHistory: {
    method: 'getUsersChallengesHistory',
    requestClass: 'UsersChallengesHistoryRequest',
    type: UNARY_CALL,
    normalize: normalizeChallengesHistory,
  },
  getChallenges: {
    method: 'getChallenges',
    requestClass: 'ChallengesRequest',
    type: UNARY_CALL,
    normalize: normalizeChallenges,
  },
  claimLotteryPrize: {
    method: 'claimLotteryPrize',
    requestClass: 'ClaimLotteryPrizeRequest',
    type: UNARY_CALL,
    once: true,
    changes: ['getLotteriesHistory', 'getBalance', 'getHistory'],
  },
} as const satisfies Record<string, GrpcEndpointRules>;
