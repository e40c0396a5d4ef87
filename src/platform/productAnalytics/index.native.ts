import { Mixpanel } from 'mixpanel-react-native';
import type { ProductAnalytics } from './types';

export type * from './types';

let client: Mixpanel | undefined;

export const productAnalytics: ProductAnalytics = {
  async start(projectToken) {
    if (!projectToken) return;
    client = new Mixpanel(projectToken, true);
    await client.init();
  },
  identify: async (userId) => client?.identify(userId),
  registerSuperProperties: (properties) => client?.registerSuperProperties(properties),
  setUserProperties: (properties) => client?.getPeople().set(properties),
  track: (event, properties) => client?.track(event, properties),
  timeEvent: (event) => client?.timeEvent(event),
  flush: () => client?.flush(),
  getDistinctId: async () => (await client?.getDistinctId()) ?? null,
};
