import { DAY, inDays, isToday } from './days';
import { CHEST, newMission, streakKinds, type StreakType } from './grpc/seed';
import { updateStreams } from './grpc/updateStreams';
import { bookEntries, newEntry, type Books, type HistoryEntry } from './ledger';
import { playerOf, toMissionRecord, type Player } from './players';
import {
  MissionStatusEnum as Status,
  TreasureStatusEnum as ChestStatus,
} from './proto/tobrin/gamification/v1/mission_pb';
import type { Scan } from './scan';
import type { SandboxState } from './state';

const STREAK_CHEST = { xp: 0, points: 15 };
const CHEST_DAYS = 7;
const STREAK_TYPES = Object.keys(streakKinds) as StreakType[];

const isPast = (date: string, offset = 0) => Date.parse(date) + offset <= Date.now();

const completedAt = ({ mission, otherAccountSince }: Player) => mission.achieveDate || otherAccountSince;

/** The player, after time has done its work: missions end and begin, streaks break, chests expire. */
export function updatePlayer(state: SandboxState, id: number): Player {
  const player = playerOf(state, id);
  const { mission } = player;
  const isOver = isPast(completedAt(player), DAY);
  const hasFailed = !completedAt(player) && isPast(mission.expireDate);
  if (hasFailed)
    player.pastMissions.unshift(toMissionRecord({ ...mission, status: Status.FAILED }, undefined, mission.expireDate));
  if (isOver || hasFailed)
    Object.assign(player, { mission: newMission(mission.missionCounter + 1), otherAccountSince: '' });

  for (const type of STREAK_TYPES) {
    const { waits, lasts } = streakKinds[type];
    const streak = player.streaks[type];
    const task = streak.tasks[0]!;
    if (isPast(task.streakExpireAt, (waits - lasts) * DAY)) streak.status = task.status = Status.IN_PROGRESS;
    if (isPast(task.streakExpireAt)) Object.assign(task, { streakInRow: 0, streakExpireAt: '' });
  }

  for (const { treasure } of player.pastMissions) {
    if (treasure?.status === ChestStatus.LOCKED && isPast(treasure.expireDate)) treasure.status = ChestStatus.EXPIRED;
  }
  player.streakChests = player.streakChests.filter(({ expireDate }) => !isPast(expireDate));
  return player;
}

/** The next mission opens a day after this one is completed. */
export function validationOf(player: Player) {
  const date = completedAt(player);
  return {
    isMissionValid: !date,
    validationError: player.otherAccountSince ? 'WRONG_DEVICEUID' : date && 'WAIT_FOR_NEXT_TIME',
    nextMissionDate: date ? new Date(Date.parse(date) + DAY).toISOString() : inDays(-1),
    nextMissionCounter: player.mission.missionCounter + 1,
  };
}

type StreakReward = typeof STREAK_CHEST & { expireDate: string };

function tellStreak(books: Books, id: number, type: StreakType, action: string, reward?: StreakReward) {
  const { id: streakId, status, tasks } = playerOf(books.state, id).streaks[type];
  const value = structuredClone({ streakId, status, tasks, reward });
  updateStreams(books).push({ id }, { type: 'streak', action, payload: { case: 'streakPayload', value } });
}

/** Counts once in each of the streak's periods. */
export function keepStreak(books: Books, id: number, type: StreakType): void {
  const { streaks, streakChests } = updatePlayer(books.state, id);
  const streak = streaks[type];
  if (streak.status === Status.SUCCESS) return;
  const task = streak.tasks[0]!;
  streak.status = task.status = Status.SUCCESS;
  task.streakInRow += 1;
  task.streakExpireAt = inDays(streakKinds[type].lasts);
  const hasChest = task.streakInRow % (task.task?.extra?.rewardsAfterXTimes ?? 0) === 0;
  const expireDate = inDays(CHEST_DAYS);
  if (hasChest) streakChests.push({ type, inRow: task.streakInRow, expireDate });
  tellStreak(books, id, type, 'done', hasChest ? { ...STREAK_CHEST, expireDate } : undefined);
}

function advanceMission(books: Books, id: number, scans: Scan[]) {
  const player = updatePlayer(books.state, id);
  if (completedAt(player)) return;
  const { mission, pastMissions } = player;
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
    pastMissions.unshift(toMissionRecord(mission, { status: ChestStatus.LOCKED, expireDate: reward.expireDate }));
  }
  const tasks = mission.tasks.map(({ taskId, status, itemsAmount }) => ({ taskId, status, itemsAmount }));
  const value = { missionId: mission.id, status: mission.status, tasks, ...(isDone && { reward }) };
  updateStreams(books).push(
    { id },
    { type: 'mission', action: isDone ? 'done' : 'UPDATE', payload: { case: 'missionPayload', value } },
  );
  if (!isDone) return;
  bookEntries(books, newEntry(id, 'mission', { xp: reward.xp, mission_counter: mission.missionCounter }));
  keepStreak(books, id, 'MISSION');
}

export function advanceJourney(books: Books, id: number, scans: Scan[]): void {
  keepStreak(books, id, 'SCAN_DAILY');
  advanceMission(books, id, scans);
}

/** A drop-off opens every chest that waits. */
export function openChests(books: Books, id: number): HistoryEntry[] {
  const player = updatePlayer(books.state, id);
  const ofMissions = player.pastMissions.flatMap(({ mission, treasure }) => {
    if (treasure?.status !== ChestStatus.LOCKED) return [];
    treasure.status = ChestStatus.CLAIMED;
    const missionCounter = mission?.missionCounter;
    return {
      entry: newEntry(id, 'treasure', { ...CHEST, mission_counter: missionCounter }),
      told: { type: 'MISSION', missionCounter, reward: CHEST },
    };
  });
  const ofStreaks = player.streakChests.splice(0).map(({ type, inRow }) => {
    const streakType = streakKinds[type].chestType;
    const userStreakId = player.streaks[type].id;
    return {
      entry: newEntry(id, 'treasure', { ...STREAK_CHEST, extra: { type: streakType, streak_in_row: inRow } }),
      told: { type: 'STREAK', streakType, userStreakId, userStreakInRow: inRow, reward: STREAK_CHEST },
    };
  });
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
  bookEntries(books, ...entries);
  return entries;
}

/** Everybody's open mission counts as completed on this phone with another account. */
export function completeMissionsByOtherAccount(state: SandboxState): void {
  for (const { id } of state.users) {
    const player = updatePlayer(state, id);
    if (!completedAt(player)) player.otherAccountSince = inDays(0);
  }
}

/** Everybody's missions, streaks and chests get a day older, and what was scanned today counts again. */
export function passDay(books: Books): void {
  const earlier = (date: string) => date && new Date(Date.parse(date) - DAY).toISOString();
  for (const entry of books.state.history) {
    if (entry.type === 'pre_scan' && isToday(entry.date)) entry.date = earlier(entry.date);
  }
  for (const [id, player] of books.state.players) {
    const { mission, streaks, pastMissions, streakChests } = player;
    const chests = [...streakChests, ...pastMissions.flatMap(({ treasure }) => treasure ?? [])];
    const ended = pastMissions.flatMap((record) => record.mission ?? []);
    for (const one of [mission, ...chests]) one.expireDate = earlier(one.expireDate);
    for (const one of [mission, ...ended]) one.achieveDate = earlier(one.achieveDate);
    for (const { tasks } of Object.values(streaks)) tasks[0]!.streakExpireAt = earlier(tasks[0]!.streakExpireAt);
    player.otherAccountSince = earlier(player.otherAccountSince);
    updatePlayer(books.state, id);
    for (const type of STREAK_TYPES) tellStreak(books, id, type, 'UPDATE');
  }
}

/** The chests that the next drop-off opens. */
export function waitingChests(state: SandboxState, id: number): number {
  const { pastMissions, streakChests } = updatePlayer(state, id);
  return pastMissions.filter(({ treasure }) => treasure?.status === ChestStatus.LOCKED).length + streakChests.length;
}
