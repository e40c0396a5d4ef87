import type { Unsubscribe } from '../shared/listeners';
import { network } from './index';

/** Calls whenever the network comes back that is lost now or later. */
export function whenOnlineAgain(listener: () => void): Unsubscribe {
  let wasOffline = false;
  return network.subscribe(({ isConnected }) => {
    if (isConnected && wasOffline) listener();
    wasOffline = !isConnected;
  });
}
