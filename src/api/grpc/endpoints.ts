import type { KeptAnswer } from '#/app/start/refetch';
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
  changes?: readonly KeptAnswer[];
};

const unary = <const Method extends string, const Others extends Partial<GrpcEndpointRules> = object>(
  method: Method,
  requestClass: string,
  others?: Others,
) => ({ method, requestClass, type: UNARY_CALL, ...(others as Others) });

export const GRPC_ENDPOINTS = {
  gamificationUpdatesStream: {
    method: 'gamificationUpdatesStream',
    requestClass: 'GamificationStreamRequest',
    type: STREAM_CALL,
    normalize: normalizeGamificationUpdatesStream,
  },
  getLevels: unary('getLevels', 'LevelsRequest'),
  getUserGamificationState: unary('getUserGamificationState', 'Empty'),
  getActiveMissions: unary('getUserActiveMission', 'UserActiveMissionRequest'),
  getMissionsHistory: unary('getUserMissionsHistory', 'UserMissionHistoryRequest'),
  getActiveStreaks: unary('getUserStreaks', 'UserStreaksRequest', { normalize: normalizeUserStreak<UserStreak> }),
  authCheckToken: unary('checkToken', 'TokenCheckRequest', { normalize: normalizeTokenCheck }),
  getActiveLotteries: unary('getLotteries', 'GetLotteriesRequest', { normalize: normalizeLotteries }),
  getLotteriesHistory: unary('getLotteriesHistory', 'GetLotteriesHistoryRequest', {
    normalize: normalizeLotteriesHistory,
  }),
  getUsersChallengesHistory: unary('getUsersChallengesHistory', 'UsersChallengesHistoryRequest', {
    normalize: normalizeChallengesHistory,
  }),
  getChallenges: unary('getChallenges', 'ChallengesRequest', { normalize: normalizeChallenges }),
  claimLotteryPrize: unary('claimLotteryPrize', 'ClaimLotteryPrizeRequest', {
    once: true,
    changes: ['getLotteriesHistory', 'getBalance', 'getHistory'],
  }),
} satisfies Record<string, GrpcEndpointRules>;
