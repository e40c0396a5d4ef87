import { DAY, inDays } from './days';
import { updateStreams } from './grpc/updateStreams';
import { bookEntries, newEntry, type Books, type HistoryEntry } from './ledger';
import { marketOf, rewardIn } from './markets';
import { challenges, everywhere, picture, type Challenge } from './seed/challenges';
import type { Package } from './seed/packages';
import type { SandboxState } from './state';

const START = Date.now();
export const daysFromStart = (days: number) => new Date(START + days * DAY).toISOString();

/** A user's scans or drop-offs of certain packages within a time, oldest first. */
export function entriesOf(
  state: SandboxState,
  owner: number,
  type: string,
  only: Partial<Package>,
  [from, to]: [string, string],
) {
  const fits = (one: Package) => Object.entries(only).every(([field, value]) => one[field as keyof Package] === value);
  const codes = new Set<unknown>(state.packages.filter(fits).map(({ code }) => code));
  const takesAll = !Object.keys(only).length;
  return state.history
    .filter(
      (one) =>
        one.owner === owner &&
        one.type === type &&
        one.date >= from &&
        one.date <= to &&
        (takesAll || codes.has(one.scan_code)),
    )
    .sort((a, b) => a.date.localeCompare(b.date));
}

/** The time in which packages count now. */
function roundOf({ days: [first, last], every }: Challenge): [string, string] {
  if (!every) return [daysFromStart(first), daysFromStart(last)];
  const begin = first + Math.floor(((Date.now() - START) / DAY - first) / every) * every;
  return [daysFromStart(begin), daysFromStart(begin + every)];
}

export const photoOf = (state: SandboxState, owner: number, { id }: Challenge) =>
  state.challengePhotos.findLast((photo) => photo.owner === owner && photo.challengeId === id);

/** The packages in the user's photos for challenges, each as often as it was counted there. */
export const photographedCodes = (state: SandboxState, owner: number) =>
  challenges.flatMap((challenge) =>
    Array.from({ length: photoOf(state, owner, challenge)?.count ?? 0 }, () => challenge.packageCode),
  );

/** Progress is counted from the history, so the two never tell different things. */
export function progressOf(state: SandboxState, owner: number, challenge: Challenge) {
  const { counts, steps, packageCode } = challenge;
  if (counts) {
    const entries = entriesOf(state, owner, counts.type, counts.only ?? {}, roundOf(challenge));
    const reachedAt = steps.flatMap(({ goal }) => entries[goal - 1]?.date ?? []);
    const status =
      inDays(0) < daysFromStart(challenge.days[0])
        ? 'LOCKED'
        : reachedAt.length === steps.length
          ? 'SUCCESS'
          : 'PENDING';
    return { status, reachedAt, result: Math.min(entries.length, steps.at(-1)!.goal) };
  }
  const paid = state.history.find((one) => one.owner === owner && one.challenge_id === challenge.id);
  // Here `result` is the step that the user has reached, and 1 would ask for a drop-off.
  if (paid) return { status: 'SUCCESS', reachedAt: [paid.date], result: 2 };
  const photo = photoOf(state, owner, challenge);
  if (photo && !packageCode) return { status: 'UNDER_REVIEW', reachedAt: [], result: 0 };
  const isInBag = photo && state.scans.some((scan) => scan.owner === owner && scan.code === packageCode);
  return { status: isInBag ? 'IN_PROGRESS' : 'PENDING', reachedAt: [], result: isInBag ? 1 : 0 };
}

/** With what they pay in the user's market. */
const stepsOf = (state: SandboxState, owner: number, { steps }: Challenge) =>
  steps.map((step) => ({ ...step, prize: rewardIn(marketOf(state, owner), step.prize) }));

export const markKeyOf = (owner: number, challengeId: string, action: string) => `${owner}/${challengeId}/${action}`;

export function challengeMessage(state: SandboxState, owner: number, challenge: Challenge) {
  const { id, name, art, days, every, shown } = challenge;
  const steps = stepsOf(state, owner, challenge);
  const { status, reachedAt, result } = progressOf(state, owner, challenge);
  const hasLevels = steps.length > 1;
  const { goal, prize } = steps[reachedAt.length] ?? steps.at(-1)!;
  const [, roundEnd] = roundOf(challenge);
  const isDone = status === 'SUCCESS';
  const rests = isDone && Boolean(every);
  return {
    id,
    name,
    goal,
    achievementId: id,
    systemId: id.toUpperCase(),
    trophyType: 'package_challenge',
    category: { id: 'everyday', name: 'Everyday recycling', order: 1 },
    order: String(challenges.indexOf(challenge) + (isDone ? 100 : 0)),
    image: picture(hasLevels ? `${art}-${reachedAt.length || 1}` : art),
    imageInactive: picture(`${art}-grey`),
    startDate: daysFromStart(days[0]),
    endDate: daysFromStart(days[1]),
    checkDate: true,
    isActive: true,
    showInList: inDays(0) <= daysFromStart(days[1]) && !(isDone && id === 'challenge-first'),
    showInUserTrophies: true,
    showInRewardPage: Boolean(prize.points || prize.cash),
    hasReward: Object.keys(prize).length > 0,
    reward: everywhere(prize),
    rewards: [everywhere(prize)],
    itemsAmount: result,
    achievedAt: reachedAt.at(-1),
    levels: steps.length,
    levelsData: steps.map((step, index) => ({
      level: index + 1,
      name: step.name ?? name,
      description: hasLevels ? `Recycle ${step.goal} packages of this kind` : shown.description,
      goal: step.goal,
      image: picture(hasLevels ? `${art}-${index + 1}` : art),
      imageInactive: picture(`${art}-grey`),
      hasReward: true,
      price: everywhere(step.prize),
    })),
    ...shown,
    extraInfo: {
      challengeStatus: status,
      result,
      level: reachedAt.length,
      achievedAt: reachedAt.at(-1),
      achievedAtLevel0: reachedAt[0],
      achievedAtLevel1: reachedAt[1],
      achievedAtLevel2: reachedAt[2],
      isLocked: status === 'LOCKED' || rests,
      unlockDate: rests ? roundEnd : status === 'LOCKED' ? daysFromStart(days[0]) : '',
      completeByDate: every ? roundEnd : '',
      isFavorit: state.challengeMarks.has(markKeyOf(owner, id, 'like')),
      isHidden: state.challengeMarks.has(markKeyOf(owner, id, 'hide')),
    },
  };
}

type Message = ReturnType<typeof challengeMessage>;

/** Gives pictures the address under which the caller came. */
export const withPicturesAt = <Content>(url: string, content: Content): Content =>
  JSON.parse(JSON.stringify(content).replaceAll('"/pictures/', `"${new URL(url).origin}/pictures/`));

const tell = (books: Books, id: number, message: Message) =>
  updateStreams(books).push(
    { id },
    {
      type: 'challenges',
      action: 'UPDATE',
      payload: { case: 'challengesPayload', value: { challengePayload: [message] } },
    },
  );

/** Pays for a step, once in each round. */
function award(books: Books, owner: number, challenge: Challenge, level: number, details: Partial<HistoryEntry>) {
  const { prize, name = challenge.name } = stepsOf(books.state, owner, challenge)[level]!;
  const step = `${challenge.id}/${level}/${roundOf(challenge)[0]}`;
  if (books.state.history.some((one) => one.owner === owner && one.step === step)) return [];
  const entry = newEntry(owner, 'trophy_reward', {
    ...prize,
    achievement: { name },
    challenge_id: challenge.id,
    step,
    ...details,
  });
  if (Object.keys(prize).length) bookEntries(books, entry);
  const message = challengeMessage(books.state, owner, challenge);
  const reward = everywhere({ points: entry.points, cash: entry.cash, xp: entry.xp });
  tell(books, owner, { ...message, name, reward, extraInfo: { ...message.extraInfo, challengeStatus: 'SUCCESS' } });
  return [entry];
}

/** Lets packages that were just scanned or dropped off count, and gives the rewards that they have brought. */
export function advanceChallenges(
  books: Books,
  owner: number,
  type: 'scans' | 'pre_scan',
  scans: { id: string }[],
): HistoryEntry[] {
  const isNew = ({ scan_id }: HistoryEntry) => scans.some(({ id }) => id === scan_id);
  // A station under review holds these rewards back too.
  const asEarned = ({ status, station_id }: HistoryEntry) => ({ status, station_id });

  return challenges.flatMap((challenge) => {
    const { counts, packageCode, steps } = challenge;
    if (packageCode && type === 'scans') {
      const photo = photoOf(books.state, owner, challenge);
      const items = entriesOf(books.state, owner, type, { code: packageCode }, roundOf(challenge))
        .filter(isNew)
        .slice(0, photo?.count ?? 0);
      return items[0]
        ? award(books, owner, challenge, 0, {
            ...asEarned(items[0]),
            points: items.length * (steps[0]!.prize.points ?? 0),
          })
        : [];
    }
    if (counts?.type !== type) return [];
    const entries = entriesOf(books.state, owner, type, counts.only ?? {}, roundOf(challenge));
    if (entries.length === 1 && isNew(entries[0]!) && steps[0]!.goal > 1)
      tell(books, owner, challengeMessage(books.state, owner, challenge));
    return steps.flatMap(({ goal }, level) => {
      const last = entries[goal - 1];
      return last && isNew(last) ? award(books, owner, challenge, level, asEarned(last)) : [];
    });
  });
}

export const waitingPhotos = (state: SandboxState) =>
  state.challengePhotos.filter(
    ({ challengeId, isApproved }) => !isApproved && !challenges.find(({ id }) => id === challengeId)?.packageCode,
  );

/** A human has looked at the waiting photos. After a refusal their owners may send new ones. */
export function reviewPhotos(books: Books, isApproved: boolean): void {
  const waiting = waitingPhotos(books.state);
  if (!isApproved)
    books.state.challengePhotos = books.state.challengePhotos.filter((photo) => !waiting.includes(photo));
  else
    for (const photo of waiting) {
      photo.isApproved = true;
      award(
        books,
        photo.owner,
        challenges.find(({ id }) => id === photo.challengeId)!,
        0,
        {},
      );
    }
}
