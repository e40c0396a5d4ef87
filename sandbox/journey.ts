import { DAY, inDays } from './grpc/seed';
import { updateStreams } from './grpc/updateStreams';
import { enter, newEntry, type Books, type HistoryEntry } from './ledger';
import { CHEST, newMission, playerOf, recordOf, type Player } from './players';
import {
  MissionStatusEnum as Status,
  TreasureStatusEnum as ChestStatus,
} from './proto/tobrin/gamification/v1/mission_pb';
import type { Scan } from './scan';
import type { SandboxState } from './state';

const STREAK_CHEST = { xp: 0, points: 15 };
const CHEST_DAYS = 7;

const isPast = (date: string, offset = 0) => Date.parse(date) + offset <= Date.now();

/** The player, after time has done its work: missions end and begin, streaks break, chests expire. */
export function playerNow(state: SandboxState, id: number): Player {
  const player = playerOf(state, id);
  const { mission, streak } = player;
  if (mission.status !== Status.SUCCESS && isPast(mission.expireDate)) {
    const failed = recordOf({ ...mission, status: Status.FAILED }, undefined, mission.expireDate);
    player.pastMissions.unshift(failed);
    player.mission = newMission(mission.missionCounter + 1);
  } else if (isPast(mission.achieveDate, DAY)) player.mission = newMission(mission.missionCounter + 1);

  const day = streak.tasks[0]!;
  if (isPast(day.streakExpireAt, -DAY)) streak.status = day.status = Status.IN_PROGRESS;
  if (isPast(day.streakExpireAt)) Object.assign(day, { streakInRow: 0, streakExpireAt: '' });

  for (const { treasure } of player.pastMissions) {
    if (treasure?.status === ChestStatus.LOCKED && isPast(treasure.expireDate)) treasure.status = ChestStatus.EXPIRED;
  }
  player.streakChests = player.streakChests.filter(({ expireDate }) => !isPast(expireDate));
  return player;
}

/** The next mission opens a day after this one is completed. */
export function validationOf({ mission: { status, achieveDate, missionCounter } }: Player) {
  const isDone = status === Status.SUCCESS;
  return {
    isMissionValid: !isDone,
    validationError: isDone ? 'WAIT_FOR_NEXT_TIME' : '',
    nextMissionDate: isDone ? new Date(Date.parse(achieveDate) + DAY).toISOString() : inDays(-1),
    nextMissionCounter: missionCounter + 1,
  };
}

function tellStreak(books: Books, id: number, action: string, reward?: typeof STREAK_CHEST & { expireDate: string }) {
  const { id: streakId, status, tasks } = playerOf(books.state, id).streak;
  const value = structuredClone({ streakId, status, tasks, reward });
  updateStreams(books).push({ id }, { type: 'streak', action, payload: { case: 'streakPayload', value } });
}

function keepStreak(books: Books, id: number) {
  const { streak, streakChests } = playerNow(books.state, id);
  if (streak.status === Status.SUCCESS) return;
  const day = streak.tasks[0]!;
  streak.status = day.status = Status.SUCCESS;
  day.streakInRow += 1;
  day.streakExpireAt = inDays(2);
  const hasChest = day.streakInRow % (day.task?.extra?.rewardsAfterXTimes ?? 0) === 0;
  const expireDate = inDays(CHEST_DAYS);
  if (hasChest) streakChests.push({ inRow: day.streakInRow, expireDate });
  tellStreak(books, id, 'done', hasChest ? { ...STREAK_CHEST, expireDate } : undefined);
}

function advanceMission(books: Books, id: number, scans: Scan[]) {
  const { mission, pastMissions } = playerNow(books.state, id);
  if (mission.status === Status.SUCCESS) return;
  for (const one of mission.tasks) {
    const { value = 0, extra } = one.task ?? {};
    const counted = scans.filter(
      ({ material, overLimit }) => !overLimit && (!extra?.materialId.length || extra.materialId.includes(material)),
    );
    if (!counted.length) continue;
    one.itemsAmount = Math.min(one.itemsAmount + counted.length, value);
    one.status = one.itemsAmount === value ? Status.SUCCESS : Status.IN_PROGRESS;
  }

  const isDone = mission.tasks.every(({ status }) => status === Status.SUCCESS);
  const reward = { xp: mission.rewards[0]?.xp ?? 0, expireDate: inDays(CHEST_DAYS) };
  if (isDone) {
    Object.assign(mission, { status: Status.SUCCESS, achieveDate: inDays(0) });
    pastMissions.unshift(recordOf(mission, { status: ChestStatus.LOCKED, expireDate: reward.expireDate }));
  }
  const tasks = mission.tasks.map(({ taskId, status, itemsAmount }) => ({ taskId, status, itemsAmount }));
  const value = { missionId: mission.id, status: mission.status, tasks, ...(isDone && { reward }) };
  updateStreams(books).push(
    { id },
    { type: 'mission', action: isDone ? 'done' : 'UPDATE', payload: { case: 'missionPayload', value } },
  );
  if (isDone) enter(books, newEntry(id, 'mission', { xp: reward.xp, mission_counter: mission.missionCounter }));
}

export function playScans(books: Books, id: number, scans: Scan[]): void {
  keepStreak(books, id);
  advanceMission(books, id, scans);
}

/** A drop-off opens every chest that waits. */
export function openChests(books: Books, id: number): HistoryEntry[] {
  const player = playerNow(books.state, id);
  const ofMissions = player.pastMissions.flatMap(({ mission, treasure }) => {
    if (treasure?.status !== ChestStatus.LOCKED) return [];
    treasure.status = ChestStatus.CLAIMED;
    const missionCounter = mission?.missionCounter;
    return {
      entry: newEntry(id, 'treasure', { ...CHEST, mission_counter: missionCounter }),
      told: { type: 'MISSION', missionCounter, reward: CHEST },
    };
  });
  const ofStreaks = player.streakChests.splice(0).map(({ inRow }) => ({
    entry: newEntry(id, 'treasure', { ...STREAK_CHEST, extra: { type: 'SCAN_DAILY', streak_in_row: inRow } }),
    told: { type: 'STREAK', streakType: 'SCAN_DAILY', userStreakInRow: inRow, reward: STREAK_CHEST },
  }));
  const chests = [...ofMissions, ...ofStreaks];
  if (!chests.length) return [];

  const treasures = chests.map(({ entry, told }) => ({
    ...told,
    treasureId: entry.id,
    achieveDate: entry.date,
    status: ChestStatus.CLAIMED,
  }));
  const value = { total: treasures.length, treasures };
  updateStreams(books).push({ id }, { type: 'treasure', action: 'done', payload: { case: 'treasurePayload', value } });
  const entries = chests.map(({ entry }) => entry);
  enter(books, ...entries);
  return entries;
}

/** Everybody's missions, streaks and chests get a day older. */
export function passDay(books: Books): void {
  const earlier = (date: string) => date && new Date(Date.parse(date) - DAY).toISOString();
  for (const [id, { mission, streak, pastMissions, streakChests }] of books.state.players) {
    const chests = [...streakChests, ...pastMissions.flatMap(({ treasure }) => treasure ?? [])];
    for (const one of [mission, ...chests]) one.expireDate = earlier(one.expireDate);
    mission.achieveDate = earlier(mission.achieveDate);
    for (const day of streak.tasks) day.streakExpireAt = earlier(day.streakExpireAt);
    playerNow(books.state, id);
    tellStreak(books, id, 'UPDATE');
  }
}
