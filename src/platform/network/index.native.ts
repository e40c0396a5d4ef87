import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';
import { Platform } from 'react-native';
import type { Unsubscribe } from '../shared/listeners';
import type { Network, NetworkState } from './types';

export type * from './types';

/** Before the service is asked for a second time, in milliseconds. */
const PAUSE = 2000;

/** Of an iPhone's requests to the service, in a row. One may fail by itself, and tells nothing of the internet. */
let failures = 0;
/** What the others have told. */
let known: boolean | null = null;
let weighing: Unsubscribe | undefined;

function weigh({ isConnected, isInternetReachable }: NetInfoState) {
  if (failures && isInternetReachable === null) return; // the next one is on its way
  failures = isConnected && isInternetReachable === false ? failures + 1 : 0;
  if (failures === 1) setTimeout(NetInfo.refresh, PAUSE);
  else known = isInternetReachable;
}

const toState = ({ isConnected, isInternetReachable, type, details }: NetInfoState): NetworkState => ({
  isConnected,
  networkType: type,
  isInternetReachable: failures === 1 ? known : isInternetReachable,
  details: details && { ...details },
});

export const network: Network = {
  start: (address, patience) =>
    NetInfo.configure({
      reachabilityUrl: address,
      reachabilityTest: async () => true,
      reachabilityRequestTimeout: patience,
    }),
  ask: async () => toState(await NetInfo.fetch()),
  subscribe(listener) {
    if (Platform.OS === 'ios') weighing ??= NetInfo.addEventListener(weigh);
    return NetInfo.addEventListener((state) => listener(toState(state)));
  },
};
