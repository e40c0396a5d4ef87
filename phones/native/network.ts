// Follows NetworkCallbackConnectivityReceiver.java, ConnectivityReceiver.java, RNCNetInfo.mm, RNCConnectionState.m
import type { PartContext } from '.';
import { createFetch, type Send } from './fetch';

/** What is wrong with a phone's network; usually nothing. */
export type Network = {
  /** There is none. What was on its way is lost. */
  isOff?: boolean;
  /** The service does what these addresses ask for, and its answer hangs until this changes. */
  hangs?: RegExp;
  /** Answers take so many milliseconds longer. */
  delay?: number;
  /** It keeps out whom Android asks for the internet. */
  isFiltered?: boolean;
};

type Connection = {
  /** The service owes an answer. */
  isOwed: boolean;
  /** Hands on what has come, unless it hangs. */
  flow(): void;
  lose(why: string): void;
};

/** Until Android has tried out a new network, in milliseconds. */
const TRIAL = 500;

/** What carries the app's requests, and what the system tells the app of it. */
export function createNetwork({ phone, clock, emit, send, decode }: PartContext) {
  const { platform, network } = phone;
  const connections = new Set<Connection>();

  const sendOverNetwork: Send = (address, request, body, { onHead, onData, onEnd }) => {
    const come: (() => void)[] = [];
    let close = () => {};
    const connection: Connection = {
      isOwed: !network.isOff && !address.includes('Stream'),
      flow() {
        while (come.length && connections.has(connection) && !network.hangs?.test(address)) come.shift()!();
      },
      lose(why) {
        if (!connections.has(connection)) return;
        close();
        end(why);
      },
    };
    function end(lost?: string) {
      connections.delete(connection);
      onEnd(lost);
    }
    function take(tell: () => void) {
      come.push(tell);
      if (network.delay) clock.add(connection.flow, network.delay);
      else connection.flow();
    }
    connections.add(connection);
    if (network.isOff) clock.add(() => connection.lose('The phone is offline'));
    else {
      close = send(address, request, body, {
        onHead: (status, headers) => take(() => onHead(status, headers)),
        onData: (bytes) => take(() => onData(bytes)),
        onEnd(lost) {
          connection.isOwed = false;
          take(() => end(lost));
        },
      });
    }
    return () => connection.lose('Canceled');
  };

  /** An iPhone doesn't say whether the internet can be reached: the package asks an address for that. */
  const stateOf = (isConnected: boolean, isInternetReachable = isConnected) => ({
    ...{ type: isConnected ? 'wifi' : 'none', isConnected, details: {} },
    ...(platform === 'android' && { isInternetReachable }),
  });
  const now = () => stateOf(!network.isOff, !network.isOff && !network.isFiltered);
  const tell = (state: object) => emit('netInfo.networkStatusDidChange', state);

  return {
    modules: {
      ...createFetch({ phone, send: sendOverNetwork, decode }).modules,
      RNCNetInfo: { getCurrentState: async () => now() },
    },
    isOwed: () => [...connections].some((connection) => connection.isOwed),
    /** From now on this is wrong with it, and nothing else. */
    turn(next: Network) {
      const before = now();
      Object.assign(network, { isOff: false, hangs: undefined, delay: undefined, isFiltered: false }, next);
      for (const connection of [...connections]) {
        if (network.isOff) connection.lose('The network connection was lost');
        else connection.flow();
      }
      const { isConnected, isInternetReachable } = now();
      if (isConnected === before.isConnected && isInternetReachable === before.isInternetReachable) return;
      if (platform === 'ios' || network.isOff) return tell(now());
      tell(stateOf(true, false));
      clock.add(() => !network.isOff && tell(now()), TRIAL);
    },
  };
}
