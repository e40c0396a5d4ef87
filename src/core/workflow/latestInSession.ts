import { UserActions } from '../user/userSlice';
import { latest, type Watcher, type Worker } from './watch';

type Creator = ((...args: never[]) => { type: string }) & { type: string };

/** Like `latest`, and logging out cancels the worker too: a late answer must not reach the next user. */
export const latestInSession = <Trigger extends Creator>(
  trigger: Trigger,
  worker: Worker<ReturnType<Trigger>>,
): Watcher =>
  latest([trigger.type, UserActions.logout.type], (action) =>
    action.type === trigger.type ? worker(action as ReturnType<Trigger>) : undefined,
  );
