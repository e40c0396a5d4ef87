import type { ServiceImpl } from '@connectrpc/connect';
import { withPicturesAt } from '../challenges';
import { updatePlayer, validationOf } from '../journey';
import type { GamificationService } from '../proto/tobrin/gamification/v1/service_pb';
import type { Sandbox } from '../sandbox';
import { currentLevel, levelUpdate } from './announcements';
import { callerKey, hangUpKey } from './contextKeys';
import { levels } from './seed';
import { paged } from './paged';
import { prizeMethods } from './prizeMethods';
import { updateStreams } from './updateStreams';

export function gamificationService(sandbox: Sandbox): ServiceImpl<typeof GamificationService> {
  const { state } = sandbox;
  const streams = updateStreams(sandbox);

  return {
    getUserStreaks: (_request, { url, values }) => ({
      success: true,
      results: withPicturesAt(url, Object.values(updatePlayer(state, values.get(callerKey).id).streaks)),
    }),
    getUserTreasures: (request) => paged([], request),
    getUserActiveMission(_request, { values }) {
      const player = updatePlayer(state, values.get(callerKey).id);
      return { success: true, activeMission: player.mission, missionValidation: validationOf(player) };
    },
    getUserMissionsHistory: (request, { values }) =>
      paged(updatePlayer(state, values.get(callerKey).id).pastMissions, request),
    getLevels: (request) => paged(levels, request),
    getUserGamificationState: (_request, { values }) => ({
      success: true,
      result: { level: { currentLevel: currentLevel(state, values.get(callerKey)) } },
    }),

    async *gamificationUpdatesStream(_request, { url, values, signal }) {
      const user = values.get(callerKey);
      const updates = streams.open(user, levelUpdate(state, user), signal, values.get(hangUpKey));
      for await (const update of updates) yield withPicturesAt(url, update);
    },

    ...prizeMethods(sandbox),
  };
}
