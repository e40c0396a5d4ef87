import type { Phone } from './answers';
import type { Clock } from './clock';

type Answer = (failure: null, push: object | null) => void;

/**
 * An iPhone's marketing service keeps the push that launched the app until it is initialized. Then it tells it to who
 * listens already, and never again. It also opens the link, too early for the app to hear of it. Android's gives it to
 * who asks, and launches the app by the link.
 */
export function createMarketing(
  { platform, way }: Phone,
  clock: Clock,
  emit: (event: string, payload: object) => void,
) {
  const link = way?.campaign;
  const push = link ? { payload_type: 'push_opened', url: link, braze_properties: {} } : null;
  let listeners = 0;
  return {
    getInitialPushPayload: (tell: Answer) => tell(null, platform === 'android' ? push : null),
    addListener: () => void listeners++,
    removeListeners: (count: number) => void (listeners -= count),
    initialize() {
      if (push && listeners) clock.add(() => emit('pushNotificationEvent', push));
    },
  };
}
