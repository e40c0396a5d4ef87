import { createListeners, type Listener, type Unsubscribe } from './listeners';
import type { MessageOf, ToApp, ToPage } from './pageMessages';
import { sandboxOrigin } from './sandboxOrigin';

/** Whether the app runs in the frame of the sandbox's page, which then plays the world around the phone. */
export const isOnSandboxPage = globalThis.window?.name === 'sandbox-phone' && parent !== window;

const messages = createListeners<MessageOf<ToApp>>();
const latest: Partial<ToApp> = {};

export function tellPage<Type extends keyof ToPage>(type: Type, value: ToPage[Type]) {
  if (isOnSandboxPage) parent.postMessage({ type, value }, sandboxOrigin());
}

/** Modules load when they are first needed, so a listener also hears the last message from before its time. */
export function hearPage<Type extends keyof ToApp>(type: Type, listener: Listener<ToApp[Type]>): Unsubscribe {
  if (type in latest) listener(latest[type] as ToApp[Type]);
  return messages.add((message) => message.type === type && listener(message.value as ToApp[Type]));
}

if (isOnSandboxPage) {
  addEventListener('message', ({ source, origin, data }: MessageEvent<MessageOf<ToApp> | null>) => {
    if (source !== parent || origin !== sandboxOrigin() || !data?.type) return;
    Object.assign(latest, { [data.type]: data.value });
    messages.tell(data);
  });
  tellPage('ready', null);
}
