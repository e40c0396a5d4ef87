import { randomInt } from 'node:crypto';
import type { Sandbox } from './sandbox';

const HOUR = 60 * 60 * 1000;

/** "Sends" a new code: the sandbox's page and its log stand in for the inbox. With `linkPath`, a link carries it too. */
export function sendCode(
  { state, events }: Sandbox,
  to: string,
  purpose: string,
  digits: number,
  linkPath?: string,
): void {
  const code = String(randomInt(10 ** digits)).padStart(digits, '0');
  const link = linkPath && `gettobrin://${linkPath}?code=${code}`;
  const message = { to, purpose, code, link, sentAt: new Date().toISOString() };
  state.messages.push(message);
  events.emit('message', message);
}

/** Whether this is the last code sent for the purpose, less than an hour ago. Each is good for once. */
export function redeemCode({ state }: Sandbox, to: string, purpose: string, code: string): boolean {
  const last = state.messages.findLast((message) => message.to === to && message.purpose === purpose);
  if (last?.code !== code || last.isExpired || Date.now() - Date.parse(last.sentAt) > HOUR) return false;
  state.messages = state.messages.filter((message) => message !== last);
  return true;
}
