import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';
import type { Network, NetworkState } from './types';

export type * from './types';

const toState = ({ isConnected, isInternetReachable, type, details }: NetInfoState): NetworkState => ({
  isConnected,
  networkType: type,
  isInternetReachable,
  details: details && { ...details },
});

export const network: Network = {
  start: (address) => NetInfo.configure({ reachabilityUrl: address, reachabilityTest: async () => true }),
  ask: async () => toState(await NetInfo.fetch()),
  subscribe: (listener) => NetInfo.addEventListener((state) => listener(toState(state))),
};
