import { randomInt } from 'node:crypto';
import type { Sandbox } from './sandbox';

const HOUR = 60 * 60 * 1000;
const MAX_WRONG_TRIES = 5;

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
  const message = { to, purpose, code, link, sentAt: new Date().toISOString(), wrongTries: 0 };
  state.messages.push(message);
  events.emit('message', message);
}

/**
 * Judges a code that somebody has typed. Only the last one sent for the purpose is right, and good for once. So few
 * digits are soon guessed: after some wrong tries it has expired.
 */
export function redeemCode(
  { state }: Sandbox,
  to: string,
  purpose: string,
  code: string,
  life = HOUR,
): 'RIGHT' | 'WRONG' | 'EXPIRED' {
  const last = state.messages.findLast((message) => message.to === to && message.purpose === purpose);
  if (last?.code !== code) {
    if (last && ++last.wrongTries >= MAX_WRONG_TRIES) last.isExpired = true;
    return 'WRONG';
  }
  if (last.isExpired || Date.now() - Date.parse(last.sentAt) > life) return 'EXPIRED';
  state.messages = state.messages.filter((message) => message !== last);
  return 'RIGHT';
}
