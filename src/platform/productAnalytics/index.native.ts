import { Mixpanel } from 'mixpanel-react-native';
import type { ProductAnalytics } from './types';

export type * from './types';

let client: Mixpanel | undefined;

/** The bridge hands over an object's own fields. A date has none, and an error's message is not among them. */
const toPlain = <Properties>(properties: Properties): Properties =>
  properties &&
  JSON.parse(
    JSON.stringify(properties, (_name, value) =>
      value instanceof Error ? { ...value, message: value.message } : value,
    ),
  );

export const productAnalytics: ProductAnalytics = {
  async start(projectToken, host) {
    if (!projectToken) return;
    client = new Mixpanel(projectToken, true);
    await client.init(undefined, undefined, `https://${host}`);
  },
  identify: async (userId) => client?.identify(userId),
  registerSuperProperties: (properties) => client?.registerSuperProperties(toPlain(properties)),
  setUserProperties: (properties) => client?.getPeople().set(toPlain(properties)),
  track: (event, properties) => client?.track(event, toPlain(properties)),
  timeEvent: (event) => client?.timeEvent(event),
  flush: () => client?.flush(),
  getDistinctId: async () => (await client?.getDistinctId()) ?? null,
};
