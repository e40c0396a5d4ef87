import type { MessageOf, ToApp, ToPage } from '#/platform/shared/pageMessages';
import { createValue } from './createValue';

/** The app knows by this name that the page is around it. */
export const FRAME_NAME = 'sandbox-phone';

type Setting = 'insets' | 'place' | 'webcam' | 'isOutOfSight';

/** A narrow screen shows either the app or the page's sections. */
export const isAppInFront = createValue(false);

const settings = new Map<Setting, unknown>();
let unsent: { type: keyof ToApp; value: unknown }[] | undefined = [];

const frameElement = () => document.querySelector<HTMLIFrameElement>(`iframe[name=${FRAME_NAME}]`);

export const focusPhone = () => frameElement()?.focus();

function frame() {
  const element = frameElement();
  return element && { window: element.contentWindow, origin: new URL(element.src).origin };
}

function post(type: keyof ToApp, value: unknown) {
  const app = frame();
  if (unsent) unsent.push({ type, value });
  else app?.window?.postMessage({ type, value }, app.origin);
}

/** The page's line to the app in its frame. */
export const phone = {
  /** Does something to the phone, and lets the visitor watch. */
  send<Type extends Exclude<keyof ToApp, Setting>>(type: Type, value: ToApp[Type]) {
    post(type, value);
    isAppInFront.set(true);
  },

  /** Tells how the world is; an app that starts again is told again. */
  set<Type extends Setting>(type: Type, value: ToApp[Type]) {
    settings.set(type, value);
    if (!unsent) post(type, value);
  },

  /** Closes the app and opens it again. */
  restart() {
    const element = frameElement();
    element?.setAttribute('src', element.src);
    isAppInFront.set(true);
  },

  /** Answers how to stop listening. */
  hear<Type extends keyof ToPage>(type: Type, listener: (value: ToPage[Type]) => void) {
    function receive({ source, origin, data }: MessageEvent<MessageOf<ToPage> | null>) {
      const app = frame();
      if (source === app?.window && origin === app.origin && data?.type === type) listener(data.value as ToPage[Type]);
    }
    addEventListener('message', receive);
    return () => removeEventListener('message', receive);
  },
};

phone.hear('backPressed', () => isAppInFront.set(true));
phone.hear('ready', () => {
  const waiting = unsent ?? [];
  unsent = undefined;
  settings.forEach((value, type) => post(type, value));
  for (const { type, value } of waiting) post(type, value);
});
