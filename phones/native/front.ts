// Follows IntentModule.kt, NativeRNFBTurboMessaging.java, ReactNativeFirebaseEventEmitter.java, NotificationsEmitter.kt
// Follows RCTLinkingManager.mm, RNFBMessaging+UNUserNotificationCenter.m, RNFBRCTEventEmitter.m, EmitterModule.swift
import type { PartContext } from '.';

/** What the user comes to the app by, unless it is its icon. */
export type OpenedBy = {
  link?: string;
  push?: Record<string, unknown>;
  /** The link of a marketing push. */
  campaign?: string;
  /** What the attribution service knows of a new install. */
  install?: Record<string, unknown>;
};

type Tell = () => void;

/** From the first sight of the app until it is active, in milliseconds. */
const COMING = 300;

const TAPPED = 'messaging_notification_opened';

const responseTo = ({ messageId: identifier, data }: { messageId: string; data: object }) => ({
  actionIdentifier: 'expo.modules.notifications.actions.DEFAULT',
  notification: { date: 0, request: { identifier, trigger: { type: 'push', payload: data }, content: { data } } },
});

/** What is there opens the app. */
const OWN_HOST = 'https://localhost:4000/';

/**
 * The app's screen, and how the user has come there. The system can end it while the app's code lives on, and makes
 * another for whoever comes back.
 */
export function createFront({ phone, app, clock, appState, window, emit, emitFrom }: PartContext) {
  const { platform, startsInBackground, openedBy: launch, opens } = phone;
  const isAndroid = platform === 'android';
  const waiting: Tell[] = [];
  /** Firebase's package keeps an event until somebody listens. */
  const untold = new Map<string, Tell>();
  const heard = new Set<string>();
  let screens = 0;
  let hasScreen = !startsInBackground;
  /** Android makes a screen that it has ended by itself as it was, and then tells it of a link as a running one. */
  let isRemembered = startsInBackground;
  let openedBy: OpenedBy = {};
  let messages = 0;
  let launchMessage: object | undefined;
  let tappedMessage: object | undefined;
  let response: object | undefined;

  const rootTag = () => screens * 10 - 9;

  function putAway() {
    if (appState.now() === 'background') return;
    if (!isAndroid) appState.turn('inactive');
    appState.turn('background');
  }

  function endScreen() {
    putAway();
    hasScreen = false;
    app.RN$stopSurface(rootTag());
  }

  /** Takes an address that the app hands to the system. Android's browsers take one with a type, and the app doesn't. */
  function view(link: string, type?: string) {
    if (isAndroid && !type && link.startsWith(OWN_HOST)) emit('url', { url: link });
    else opens?.(link);
  }

  /** Each package that deals with pushes tells of a tap, but for Firebase's where Android's new screen has it. */
  function tap(data: object, isOfScreen: boolean) {
    const message = { messageId: String(++messages), data };
    response = responseTo(message);
    emitFrom('ExpoNotificationsEmitter', 'onDidReceiveNotificationResponse', response);
    if (isAndroid && isOfScreen) {
      launchMessage = message;
      return;
    }
    tappedMessage = message;
    const tell = () => emit(`rnfb_${TAPPED}`, message);
    if (heard.has(TAPPED)) tell();
    else untold.set(TAPPED, tell);
  }

  const openURL = async (link: string) => view(link);
  /** There is a browser, and no other app that the system would tell of. */
  const canOpenURL = async (link: string) => /^https?:/i.test(link);

  function draw() {
    screens++;
    app.RN$AppRegistry.runApplication('main', { rootTag: rootTag() });
  }
  /** The app's first screen has what the user came by, as has each new one on Android. An iPhone's later ones have that. */
  function setOpenedBy(by: OpenedBy) {
    openedBy = isAndroid ? { ...by, link: by.link ?? by.campaign } : by;
    if (by.push) tap(by.push, true);
  }
  if (hasScreen) setOpenedBy(launch ?? {});

  return {
    modules: {
      DeviceEventManager: {
        /** Who has come by the app's icon finds the same screen again, and nobody else does. */
        invokeDefaultBackPressHandler() {
          putAway();
          if (!openedBy.link && !openedBy.push) return;
          endScreen();
          isRemembered = false;
        },
      },
      IntentAndroid: {
        openURL,
        canOpenURL,
        getInitialURL: () =>
          new Promise((resolve) => {
            const tell = () => resolve(openedBy.link ?? null);
            if (hasScreen) tell();
            else waiting.push(tell);
          }),
      },
      LinkingManager: { openURL, canOpenURL, getInitialURL: async () => openedBy.link ?? null },
      ExpoIntentLauncher: {
        startActivity: async (_action: string, { data, type }: { data?: string; type?: string }) =>
          void (data && view(data, type)),
      },
      ExpoNotificationsEmitter: { getLastNotificationResponse: () => response ?? null },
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
          const data = openedBy.install && { af_status: 'Non-organic', is_first_launch: true, ...openedBy.install };
          if (data) emit('onInstallConversionDataLoaded', JSON.stringify({ status: 'success', data }));
        },
      },
    },
    draw,
    putAway,
    pressBack: () => emit('hardwareBackPress', null),
    /** A push comes that nobody has tapped yet. */
    push: (data: object) =>
      emitFrom('ExpoTaskManager', 'TaskManager.executeTask', {
        data: { data },
        executionInfo: { eventId: '1', taskName: 'notification-in-background' },
      }),
    /** The system ends the screen, behind another app. */
    endScreen() {
      endScreen();
      isRemembered = true;
    },
    /** The user comes to the running app, which hears of links and pushes before it is active. */
    open(by: OpenedBy = {}) {
      const isNew = !hasScreen;
      phone.isLocked = false;
      putAway();
      hasScreen = true;
      // The marketing service tells of the tap, and has the system open the link.
      if (by.campaign) emit('pushNotificationEvent', { payload_type: 'push_opened', url: by.campaign });
      const link = by.link ?? by.campaign;
      const isFresh = isNew && isAndroid;
      if (isFresh) setOpenedBy(by);
      else if (by.push) tap(by.push, false);
      if (link && (!isFresh || isRemembered)) emit('url', { url: link });
      if (isNew) draw();
      if (isFresh) window.measure();
      clock.add(() => {
        appState.turn('active');
        for (const tell of waiting.splice(0)) tell();
      }, COMING);
    },
  };
}
