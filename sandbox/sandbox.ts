import { EventEmitter } from 'node:events';
import type { Disturbance } from './disturbances';
import type { DropOff } from './recycling';
import type { Scan } from './scan';
import { stationsAround } from './seed/stations';
import type { User } from './seed/users';
import { createState, type Message } from './state';

/** What happens in the service; the update stream tells the phones. */
export type SandboxEvents = {
  scan: [{ user: User; scans: Scan[] }];
  dropOff: [DropOff];
  /** What the user owns has changed. */
  balance: [User];
  /** Open streams end now. */
  dropStreams: [];
  message: [Message];
};

/** The service's memory, what happens in it, and the hands that steer it. */
export function createSandbox() {
  const state = createState();
  const events = new EventEmitter<SandboxEvents>();
  return {
    /** The same object for good: `reset()` fills it anew. */
    state,
    events,
    /** Steering functions. Browser tests call them as `POST /sandbox/<name>`, with the argument as JSON body. */
    steer: {
      /** Back to the seed data, with nothing disturbed. Tokens of seed accounts stay valid. */
      reset: () => void Object.assign(state, createState()),
      /** Lets the next answers be slow, fail or not come at all. */
      disturb: (disturbance: Disturbance) => void state.disturbances.push({ ...disturbance }),
      /** Ends all disturbances. */
      calm: () => void (state.disturbances = []),
      /** All tokens given out so far are expired and have to be renewed. */
      expireTokens: () => void (state.tokens.expiredUntil = Date.now()),
      /** All tokens given out so far are refused, also by the renewal: the users have to sign in again. */
      refuseTokens: () => void (state.tokens.refusedUntil = Date.now()),
      /** Tokens given out from now on live this long, in milliseconds. */
      setTokenLife: (life: number) => void (state.tokens.life = life),
      /** Opens stations around a place, as there are in the seed cities. */
      openStations: ({ lat, lng }: { lat: number; lng: number }) =>
        void state.stations.push(
          ...stationsAround(`${lat},${lng}`, [lat, lng], ['Green Street', 'Leaf Lane', 'River Road']),
        ),
      /** Ends the open update streams. */
      dropStreams: () => void events.emit('dropStreams'),
    },
  };
}

export type Sandbox = ReturnType<typeof createSandbox>;
