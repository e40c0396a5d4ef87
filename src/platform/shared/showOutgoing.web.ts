import type { Outgoing } from './pageMessages';
import { tellPage } from './sandboxPage';
import { showNotice } from './showNotice';

/** Shows that a stand-in has acted: with a notice in the app, and a line on the sandbox's page. */
export function showOutgoing(outgoing: Outgoing, notice: string) {
  showNotice(notice);
  tellPage('outgoing', outgoing);
}
