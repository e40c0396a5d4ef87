import { advanceChallenges } from '../challenges';
import { advanceJourney, keepStreak, openChests, waitingChests } from '../journey';
import { balanceOf, type HistoryEntry } from '../ledger';
import { announceTickets } from '../lotteries';
import {
  RecycleReceiptPayload_RecycleReceiptStatusEnum as ReceiptStatus,
  RecycleReceiptPayload_RecycleReceiptTypeEnum as ReceiptType,
} from '../proto/tobrin/gamification/v1/receipt_pb';
import type { DropOff } from '../recycling';
import type { Sandbox } from '../sandbox';
import { dropOffReward } from '../scan';
import type { User } from '../seed/users';
import type { SandboxState } from '../state';
import { levels } from './seed';
import { updateStreams, type Update } from './updateStreams';

const levelFor = (xp: number) => levels.findLast(({ totalGoal }) => totalGoal <= xp) ?? levels[0]!;

export const currentLevel = (state: SandboxState, user: User) => levelFor(balanceOf(state, user).xp).level;

export function levelUpdate(state: SandboxState, user: User): Update {
  const { xp } = balanceOf(state, user);
  const { level, totalGoal } = levelFor(xp);
  const next = levels[level + 1];
  const value = {
    currentUserXp: xp,
    currentLevel: level,
    currentLevelTotalGoal: totalGoal,
    nextLevel: next?.level,
    nextLevelGoal: next?.goal,
    nextLevelTotalGoal: next?.totalGoal,
  };
  return { type: 'level', action: 'UPDATE', payload: { case: 'levelPayload', value } };
}

function balanceUpdate(state: SandboxState, user: User): Update {
  const balance = balanceOf(state, user);
  const value = {
    totalCash: balance.cash,
    totalPoints: Math.trunc(balance.points), // users may send each other a part of a Coin, the message can't
    totalXp: balance.xp,
    totalCo2: balance.co2,
    totalPendingCash: balance.pending_cash,
    totalPendingPoints: balance.pending_points,
    totalPendingCo2: balance.pending_co2,
    treasure: waitingChests(state, user.id),
  };
  return { type: 'balance', action: 'UPDATE', payload: { case: 'balancePayload', value } };
}

/** The app waits for all three receipts; one without entries says that there is nothing of its kind. */
function receiptUpdates({ scans }: DropOff, trophies: HistoryEntry[], chests: HistoryEntry[]): Update[] {
  const receiptsOf = (entries: HistoryEntry[], type: ReceiptType) =>
    entries.map(({ id, xp, points, cash, status }) => ({
      id,
      type,
      status: ReceiptStatus[status],
      reward: { xp, points, cash, cashFloat: cash },
    }));
  const bag = scans.map((scan) => {
    const { cash, ...reward } = dropOffReward(scan);
    return {
      id: scan.id,
      type: ReceiptType.RECYCLEBAG,
      status: ReceiptStatus.SUCCESS,
      reward: { ...reward, cash: Math.trunc(cash), cashFloat: cash },
    };
  });
  return Object.entries({
    RECYCLEBAG: bag,
    TREASURES: receiptsOf(chests, ReceiptType.TREASURES),
    CHALLENGES: receiptsOf(trophies, ReceiptType.CHALLENGES),
  }).map(([action, recycleReceipts]) => ({
    type: 'recycleReceipts',
    action,
    payload: { case: 'recycleReceiptsPayload', value: { recycleReceipts } },
  }));
}

/** Tells the phones over their update streams what happens in the service. */
export function announce(sandbox: Sandbox): void {
  const { state, events } = sandbox;
  const streams = updateStreams(sandbox);
  events.on('balance', (user) => streams.push(user, balanceUpdate(state, user), levelUpdate(state, user)));
  events.on('dropOff', (dropOff) => {
    const { user, scans } = dropOff;
    // In a shared bag each package counts for whoever has scanned it.
    const trophies = [...new Set([user.id, ...scans.map(({ owner }) => owner)])].flatMap((id) => {
      const own = scans.filter(({ owner }) => owner === id);
      announceTickets(sandbox, id, own);
      return advanceChallenges(sandbox, id, 'scans', own);
    });
    const ownTrophies = trophies.filter(({ owner }) => owner === user.id);
    streams.push(user, ...receiptUpdates(dropOff, ownTrophies, openChests(sandbox, user.id)));
  });
  events.on('dropOff', ({ user }) => keepStreak(sandbox, user.id, 'RECYCLE'));
  events.on('scan', ({ user, scans }) => advanceChallenges(sandbox, user.id, 'pre_scan', scans));
  events.on('scan', ({ user, scans }) => advanceJourney(sandbox, user.id, scans));
  events.on('dropStreams', streams.drop);
}
