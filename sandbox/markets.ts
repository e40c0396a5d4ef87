import { currencies, type Market } from './seed/markets';
import type { SandboxState } from './state';

/** For a reward in money where there is none. */
const COINS_FOR_A_KRONA = 10;

type Reward = { cash?: number; points?: number };

/** Countries come from outside, so that names such as "constructor" must not find anything. */
const codeFor = ({ markets }: SandboxState, country: unknown = 'SE') =>
  Object.hasOwn(markets, String(country)) ? String(country) : 'GLOBAL';

/** Its own, or the global one. */
export const marketFor = (state: SandboxState, country?: unknown): Market => state.markets[codeFor(state, country)]!;

/** The market that a user has chosen on their phone. */
export const marketOf = (state: SandboxState, owner: number): Market =>
  marketFor(state, state.users.find(({ id }) => id === owner)?.app_data.country);

/** What a country's users are paid in until they choose another currency. */
export const currencyFor = (state: SandboxState, country?: unknown): string =>
  currencies[codeFor(state, country)] ?? 'EUR';

export const grants = ({ accessAndCampaign }: Market, systemId: string) =>
  accessAndCampaign.some(({ system_id }) => system_id === systemId);

/** A market without money promises and pays Coins in its place. */
export function rewardIn<Given extends Reward>(market: Market, reward: Given): Given {
  const { cash = 0, points = 0 } = reward;
  if (!cash || grants(market, 'SHOW_CASH')) return reward;
  return { ...reward, cash: 0, points: points + Math.round(cash * COINS_FOR_A_KRONA) };
}
