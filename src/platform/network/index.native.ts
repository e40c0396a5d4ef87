import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';
import { Platform } from 'react-native';
import type { Unsubscribe } from '../shared/listeners';
import { pollInForeground } from './pollInForeground';
import type { Network, NetworkState } from './types';

export type * from './types';

/** Before the service is asked for a second time, in milliseconds. */
const PAUSE = 2000;

type Reachability = Pick<NetInfoState, 'isConnected' | 'isInternetReachable'>;

/** Of the phone's requests to the service, in a row. One may fail by itself, and tells nothing of the internet. */
let failures = 0;
/** What the others have told. */
let known: boolean | null = null;
let weighing: Unsubscribe | undefined;

function weigh({ isConnected, isInternetReachable }: Reachability) {
  if (failures && isInternetReachable === null) return; // the next one is on its way
  failures = isConnected && isInternetReachable === false ? failures + 1 : 0;
  if (failures === 1) setTimeout(NetInfo.refresh, PAUSE);
  else known = isInternetReachable;
}

let service = '';
const followers = new Set<Unsubscribe>();
let stopPolling: Unsubscribe | undefined;

/** Android asks Google for the internet, whom many a company's network keeps out. Then the service is asked. */
const isInDoubt = ({ isConnected, isInternetReachable }: Reachability) =>
  Platform.OS === 'android' && isConnected && isInternetReachable === false;

function rest() {
  stopPolling?.();
  stopPolling = undefined;
}

function hear(state: NetInfoState) {
  if (!isInDoubt(state)) {
    rest();
    weigh(state);
    return;
  }
  stopPolling ??= pollInForeground(service, (isInternetReachable) => {
    weigh({ isConnected: true, isInternetReachable });
    void NetInfo.refresh(); // tells all followers
  });
}

const toState = (state: NetInfoState): NetworkState => ({
  isConnected: state.isConnected,
  networkType: state.type,
  isInternetReachable: failures === 1 || isInDoubt(state) ? known : state.isInternetReachable,
  details: state.details && { ...state.details },
});

export const network: Network = {
  start(address, timeout) {
    service = address;
    NetInfo.configure({
      reachabilityUrl: address,
      reachabilityTest: async () => true,
      reachabilityRequestTimeout: timeout,
    });
  },
  ask: async () => toState(await NetInfo.fetch()),
  subscribe(listener) {
    weighing ??= NetInfo.addEventListener(hear);
    const leave = NetInfo.addEventListener((state) => listener(toState(state)));
    followers.add(leave);
    return () => {
      leave();
      followers.delete(leave);
      if (followers.size || Platform.OS === 'ios') return;
      weighing?.();
      weighing = undefined;
      rest();
    };
  },
};
