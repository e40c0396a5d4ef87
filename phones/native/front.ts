import type { Phone } from './answers';
import type { Clock } from './clock';
import type { EventEmitter } from './expo';
import type { Answers } from './modules';
import type { Runtime } from './worklets';

/** What the user comes to the app by, unless it is its icon. */
export type Way = {
  link?: string;
  push?: Record<string, unknown>;
  /** The link of a marketing push. */
  campaign?: string;
  /** What the attribution service knows of a new install. */
  install?: Record<string, unknown>;
};

type Outside = {
  app: Runtime;
  clock: Clock;
  notifications: EventEmitter;
  emit(event: string, payload: unknown): void;
  turn(state: 'active' | 'inactive' | 'background'): void;
};
type Tell = () => void;

/** From the first sight of the app until it is active, in milliseconds. */
const COMING = 300;

const TAPPED = 'messaging_notification_opened';

const responseTo = ({ messageId: identifier, data }: { messageId: string; data: object }) => ({
  actionIdentifier: 'expo.modules.notifications.actions.DEFAULT',
  notification: { date: 0, request: { identifier, trigger: { type: 'push', payload: data }, content: { data } } },
});

/**
 * The app's screen, and how the user has come there. An iPhone has one for each run. Android can end it while the app's
 * code lives on, and makes another for whoever comes back.
 */
export function createFront(
  { platform, isInPocket, way: launch }: Phone,
  { app, clock, notifications, emit, turn }: Outside,
) {
  const isAndroid = platform === 'android';
  const waiting: Tell[] = [];
  /** Firebase's package keeps an event until somebody listens. */
  const untold = new Map<string, Tell>();
  const heard = new Set<string>();
  let screens = 0;
  let hasScreen = !isInPocket;
  let isAway = isInPocket;
  let way: Way = {};
  let messages = 0;
  let launchMessage: object | undefined;
  let tappedMessage: object | undefined;
  let response: object | undefined;

  const rootTag = () => screens * 10 - 9;

  function putAway() {
    if (isAway) return;
    isAway = true;
    if (!isAndroid) turn('inactive');
    turn('background');
  }

  /** Each package that deals with pushes tells of a tap, but for Firebase's where Android's new screen has it. */
  function tap(data: object, isOfScreen: boolean) {
    const message = { messageId: String(++messages), data };
    response = responseTo(message);
    notifications.emit('onDidReceiveNotificationResponse', response);
    if (isAndroid && isOfScreen) {
      launchMessage = message;
      return;
    }
    tappedMessage = message;
    const tell = () => emit(`rnfb_${TAPPED}`, message);
    if (heard.has(TAPPED)) tell();
    else untold.set(TAPPED, tell);
  }

  const answers: Answers = {
    DeviceEventManager: {
      /** Who has come by the app's icon finds the same screen again, and nobody else does. */
      invokeDefaultBackPressHandler() {
        putAway();
        if (!way.link && !way.push) return;
        hasScreen = false;
        app.RN$stopSurface(rootTag());
      },
    },
    IntentAndroid: {
      getInitialURL: () =>
        new Promise((resolve) => {
          const tell = () => resolve(way.link ?? null);
          if (hasScreen) tell();
          else waiting.push(tell);
        }),
    },
    LinkingManager: { getInitialURL: async () => way.link ?? null },
    NativeRNFBTurboApp: {
      eventsAddListener(event: string) {
        heard.add(event);
        untold.get(event)?.();
        untold.delete(event);
      },
    },
    NativeRNFBTurboMessaging: {
      async getInitialNotification() {
        const message = tappedMessage ?? (hasScreen ? launchMessage : undefined);
        if (tappedMessage) tappedMessage = undefined;
        else launchMessage = undefined;
        return message ?? null;
      },
    },
    RNAppsFlyer: {
      generateInviteLink: (_request: object, tell: (link: string) => void) => tell('https://invite.example/1'),
      async initSdkWithPromise() {
        const data = way.install && { af_status: 'Non-organic', is_first_launch: true, ...way.install };
        if (data) emit('onInstallConversionDataLoaded', JSON.stringify({ status: 'success', data }));
      },
    },
  };
  Object.assign(notifications, { getLastNotificationResponse: () => response ?? null });

  function draw() {
    screens++;
    app.RN$AppRegistry.runApplication('main', { rootTag: rootTag() });
  }
  /** The app's first screen has what the user came by, as has each new one on Android. */
  function carry(by: Way) {
    way = isAndroid ? { ...by, link: by.link ?? by.campaign } : by;
    if (by.push) tap(by.push, true);
  }
  if (hasScreen) carry(launch ?? {});

  return {
    answers,
    draw,
    putAway,
    pressBack: () => emit('hardwareBackPress', null),
    /** The user comes to the running app, which hears of links and pushes before it is active. */
    open(by: Way = {}) {
      const isNew = !hasScreen;
      putAway();
      hasScreen = true;
      // The marketing service tells of the tap, and has the system open the link.
      if (by.campaign) emit('pushNotificationEvent', { payload_type: 'push_opened', url: by.campaign });
      const link = by.link ?? by.campaign;
      if (isNew && isAndroid) carry(by);
      else {
        if (by.push) tap(by.push, false);
        if (link) emit('url', { url: link });
      }
      if (isNew) draw();
      isAway = false;
      clock.add(() => {
        turn('active');
        for (const tell of waiting.splice(0)) tell();
      }, COMING);
    },
  };
}
