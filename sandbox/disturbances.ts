import { setTimeout as sleep } from 'node:timers/promises';
import type { SandboxState } from './state';

/** Something that goes wrong on purpose with the next answers of the service. */
export type Disturbance = {
  /** One route, as `GET /scans/pre` or `DELETE /scans/pre/:id`; every route when absent. */
  on?: string;
  /** How many answers it strikes; all of them when absent. */
  times?: number;
  /** Milliseconds to wait before the answer. */
  delay?: number;
  /** The answer waits until this is settled. */
  until?: Promise<void>;
  /** The answer is a refusal with this status, `errorCode` and `error`. */
  status?: number;
  errorCode?: string;
  error?: string;
  /** The connection closes without an answer. */
  drop?: boolean;
  /** The service does its work first: only the answer is late, lost or replaced. */
  afterwards?: boolean;
  /**
   * The service is at work under the request's key already: a drop or a refusal comes at once, and the work is done after
   * the wait. A gRPC call is dropped either way.
   */
  meanwhile?: boolean;
  /** Such a drop comes before the answer's first byte, so that a browser sends the request again by itself. */
  silently?: boolean;
};

type Moment = 'before' | 'meanwhile' | 'afterwards';

const momentOf = ({ meanwhile, afterwards }: Disturbance): Moment => {
  if (meanwhile) return 'meanwhile';
  return afterwards ? 'afterwards' : 'before';
};

/**
 * The disturbance that strikes the next answer of a route. The latest goes first, and its wait is over. What the client
 * gets without a wait is for `endEarly`.
 */
export async function takeDisturbance(
  state: SandboxState,
  route: string,
  moment: Moment = 'before',
  endEarly?: (disturbance: Disturbance) => void,
): Promise<Disturbance | undefined> {
  const disturbance = state.disturbances.findLast((one) => momentOf(one) === moment && (!one.on || one.on === route));
  if (!disturbance) return undefined;
  if (disturbance.times !== undefined && --disturbance.times <= 0) {
    state.disturbances = state.disturbances.filter((one) => one !== disturbance);
  }
  if (disturbance.drop || disturbance.status) endEarly?.(disturbance);
  if (disturbance.delay) await sleep(disturbance.delay, undefined, { ref: false });
  await disturbance.until;
  return disturbance;
}
