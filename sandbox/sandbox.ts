import { EventEmitter } from 'node:events';
import { signingKey } from '../tools/signingKey';
import { reviewPhotos } from './challenges';
import { drawLottery } from './lotteries';
import { createGate } from './createGate';
import type { LotteryStage } from './lotteryStages';
import type { ClassifierMode } from './classifierModes';
import type { Disturbance } from './disturbances';
import { fillBag } from './fillBag';
import { expireInvitations } from './invitations';
import { completeMissionsByOtherAccount, passDay } from './journey';
import { publishNews } from './publishNews';
import type { ReaderMode, ReceiptVerdict } from './receiptChoices';
import { reviewReceipt } from './receipts';
import type { DropOff } from './recycling';
import type { Scan } from './scan';
import { kilometresTo, stationsAround, type Station } from './seed/stations';
import { allTypes } from './seed/stationTypes';
import { greenhaven } from './seed/towns';
import type { User } from './seed/users';
import { createState, type Message, type Push } from './state';
import { reviewStation, type StationVerdict } from './stationReview';
import type { ServiceMode } from './serviceModes';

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

const servesEverybody = ({ data }: Station) =>
  data.public && data.status === 'APPROVED' && allTypes.every((type) => data.type_id.includes(type));

/** The service's memory, what happens in it, and the hands that steer it. */
export function createSandbox(paymentKey = signingKey()) {
  const state = createState();
  const events = new EventEmitter<SandboxEvents>();
  return {
    /** The same object for good: `reset()` fills it anew. */
    state,
    events,
    /** What the app signs its payments with: one that is built on this machine, unless it has a key of its own. */
    signingKey: paymentKey,
    /** As `steer.disturb`, but the answers wait until the returned function is called. */
    hold(disturbance: Disturbance) {
      const { open, opened } = createGate();
      state.disturbances.push({ ...disturbance, until: opened });
      return open;
    },
    /** Steering functions. Browser tests call them as `POST /sandbox/<name>`, with the argument as JSON body. */
    steer: {
      /** Back to the seed data, with nothing disturbed. Tokens of seed accounts stay valid. */
      reset: () => void Object.assign(state, createState()),
      /** Lets the next answers be slow, fail or not come at all. */
      disturb: (disturbance: Disturbance) => void state.disturbances.push({ ...disturbance }),
      /** Ends all disturbances. */
      endDisturbances: () => void (state.disturbances = []),
      /** Makes the whole service one that leaves out, refuses, forgets or is strict, until it is told to be perfect again. */
      setServiceMode: ({ mode }: { mode: ServiceMode }) => void (state.serviceMode = mode),
      /** All tokens given out so far are expired and have to be renewed. */
      expireTokens: () => void (state.tokens.expiredUntil = Date.now()),
      /** All tokens given out so far are refused, also by the renewal: the users have to sign in again. */
      refuseTokens: () => void (state.tokens.refusedUntil = Date.now()),
      /** All codes sent so far, and their links, are too old. */
      expireCodes: () => state.messages.forEach((message) => (message.isExpired = true)),
      /** Tokens given out from now on live this long, in milliseconds. */
      setTokenLife: (life: number) => void (state.tokens.life = life),
      /** Opens stations around a place, as there are in the seed towns, unless one for all packages is close by. */
      openStations({ lat, lng }: { lat: number; lng: number }) {
        if (state.stations.some((station) => servesEverybody(station) && kilometresTo(station, [lat, lng]) < 0.3))
          return;
        state.stations.push(...stationsAround('Your town', [lat, lng], greenhaven.streets, `${lat},${lng}`));
      },
      /** What the classifier makes of the next station photos. */
      setClassifier: ({ mode }: { mode: ClassifierMode }) => void (state.stationClassifier.mode = mode),
      /** Approves a user's station, or rejects its photo. */
      reviewStation: (verdict: StationVerdict): void => reviewStation({ state, events }, verdict),
      /** What the first look at the next uploaded receipts makes of them. */
      setReceiptReader: ({ mode }: { mode: ReaderMode }) => void (state.receiptReader.mode = mode),
      /** Approves a waiting receipt, or refuses its photo or one of its coupons. */
      reviewReceipt: (verdict: ReceiptVerdict): void => reviewReceipt({ state, events }, verdict),
      /** Approves or refuses the challenge photos that wait. */
      reviewPhotos: ({ isApproved }: { isApproved: boolean }): void => reviewPhotos({ state, events }, isApproved),
      /** Everybody with a ticket wins, or nobody. */
      drawLottery: ({ id, stage }: { id: string; stage: LotteryStage }) => drawLottery(state, id, stage),
      /** Sends a push. The page shows it, and opens its link in the app. */
      push: (push: Omit<Push, 'sentAt'>) => void state.pushes.push({ ...push, sentAt: new Date().toISOString() }),
      /** The invitation links that users have made so far hold no longer. */
      expireInvitations: () => expireInvitations(state),
      /** Puts a new item at the top of the news. */
      publishNews: () => publishNews(state),
      /** Puts packages into a user's empty bag. */
      fillBag: ({ email }: { email: string }): void => fillBag({ state, events }, email),
      /** Missions, streaks and chests get a day older. */
      passDay: (): void => passDay({ state, events }),
      /** The open missions count as completed with another account, until a day has passed. */
      completeMissionsByOtherAccount: () => completeMissionsByOtherAccount(state),
      /** Ends the open update streams. */
      dropStreams: () => void events.emit('dropStreams'),
    },
  };
}

export type Sandbox = ReturnType<typeof createSandbox>;
