import { daysFromStart, entriesOf } from './challenges';
import { inDays } from './days';
import { updateStreams } from './grpc/updateStreams';
import { bookEntries, newEntry, type Books } from './ledger';
import type { LotteryStage } from './lotteryStages';
import { marketOf, rewardIn } from './markets';
import { TaskTypeEnum } from './proto/tobrin/gamification/v1/mission_pb';
import type { Scan } from './scan';
import { brands } from './seed/brands';
import { everywhere, picture } from './seed/challenges';
import type { Lottery } from './seed/lotteries';
import type { SandboxState } from './state';

const STATUSES = { Running: 0, Drawing: 1, Won: 2, Lost: 2 };
const OTHER_PARTICIPANTS = 127;
const RULES =
  '<p>Every ticket has the same chance. If you win, we tell you at once, and you claim your prize here.</p>';

const ticketsOf = (state: SandboxState, owner: number, { brand, days, closedAt, tickets }: Lottery) =>
  tickets
    ? (tickets[owner] ?? 0)
    : entriesOf(state, owner, 'scans', { brand }, [daysFromStart(days[0]), closedAt ?? daysFromStart(days[1])]).filter(
        ({ overLimit }) => !overLimit,
      ).length;

/** After the last day nothing gives tickets any more, and the draw is on its way. */
const stageOf = ({ stage, days }: Lottery): LotteryStage =>
  stage === 'Running' && inDays(0) > daysFromStart(days[1]) ? 'Drawing' : stage;

/** As the user's market gives them. */
const prizesOf = (state: SandboxState, owner: number, { prizes }: Lottery) =>
  prizes.map((tier) => ({ ...tier, prize: rewardIn(marketOf(state, owner), tier.prize) }));

const isShipped = ({ prizes }: Lottery) => prizes.some(({ prize }) => prize.text);

const wonLevelOf = (state: SandboxState, owner: number, lottery: Lottery) =>
  lottery.stage === 'Won' && ticketsOf(state, owner, lottery) ? (lottery.wonLevel ?? 1) : 0;

function lotteryMessage(state: SandboxState, owner: number, lottery: Lottery) {
  const { id, name, art, brand, days } = lottery;
  const userTickets = ticketsOf(state, owner, lottery);
  const description = `One ticket for each ${brands.find((one) => one.id === brand)?.name} package`;
  return {
    id,
    name,
    description,
    userTickets,
    systemId: brand,
    subSystemId: id,
    order: 2,
    status: STATUSES[stageOf(lottery)],
    category: { id: 'lotteries', name: 'Lotteries', order: 3 },
    image: picture(art),
    fullDescription: `<p>${description} that you drop off. The draw takes place after the last day.</p>${RULES}`,
    startDate: daysFromStart(days[0]),
    endDate: lottery.closedAt ?? daysFromStart(days[1]),
    isActive: true,
    payoutHandler: Number(isShipped(lottery)),
    actionsData: [
      {
        action: 1,
        reward: everywhere({ tickets: 1 }),
        task: { type: TaskTypeEnum.RECYCLE_ONE_ITEM, extra: { brands: [brand] } },
      },
    ],
    prizesData: prizesOf(state, owner, lottery).map((tier, index) => {
      const isWinner = wonLevelOf(state, owner, lottery) === index + 1;
      return { ...tier, level: index + 1, isWinner, status: Number(isWinner && lottery.claimedBy.includes(owner)) };
    }),
    participants: OTHER_PARTICIPANTS + Math.sign(userTickets),
    pendingTicketsPerItem: 1,
    targetBrandId: brand,
    shippingInformation: 'Prizes are sent within two weeks.',
    consentInformation: 'They go to the carrier and to nobody else.',
  };
}

export const runningLotteries = (state: SandboxState, owner: number) =>
  state.lotteries
    .filter((lottery) => stageOf(lottery) === 'Running')
    .map((lottery) => lotteryMessage(state, owner, lottery));

export const pastLotteries = (state: SandboxState, owner: number) =>
  state.lotteries
    .filter((lottery) => stageOf(lottery) !== 'Running' && ticketsOf(state, owner, lottery))
    .map((lottery) => lotteryMessage(state, owner, lottery));

/** Tells of the tickets that a drop-off has brought. */
export function announceTickets(books: Books, owner: number, scans: Scan[]): void {
  const lotteries = books.state.lotteries.flatMap((lottery) => {
    const { id, brand } = lottery;
    const userTickets = scans.filter(({ product, overLimit }) => product?.brand === brand && !overLimit).length;
    return stageOf(lottery) === 'Running' && userTickets ? { lotteryId: id, lotterySubSystemId: id, userTickets } : [];
  });
  if (lotteries.length)
    updateStreams(books).push(
      { id: owner },
      { type: 'lottery', action: 'UPDATE', payload: { case: 'lotteriesPayload', value: { lotteries } } },
    );
}

export function drawLottery(state: SandboxState, id: string, stage: LotteryStage): void {
  const lottery = state.lotteries.find((one) => one.id === id);
  if (!lottery) return;
  lottery.closedAt = stage === 'Running' ? undefined : (lottery.closedAt ?? new Date().toISOString());
  lottery.stage = stage;
}

/** Gives the prize to its winner, once. One that is sent by post needs an address. */
export function claimPrize(books: Books, owner: number, id: string, address?: string) {
  const lottery = books.state.lotteries.find((one) => one.id === id);
  const prize = lottery && prizesOf(books.state, owner, lottery)[wonLevelOf(books.state, owner, lottery) - 1]?.prize;
  if (!lottery || !prize || lottery.claimedBy.includes(owner) || (isShipped(lottery) && !address)) return undefined;
  lottery.claimedBy.push(owner);
  const { points = 0, cash = 0 } = prize;
  if (points || cash) bookEntries(books, newEntry(owner, 'lottery', { points, cash, lottery_name: lottery.name }));
  return prize;
}
