import type { ProductAnalytics } from './types';
import { standIn } from '../shared/standIn';

export type * from './types';

const { recorded, record } = standIn('productAnalytics');
export { recorded as recordedProductAnalytics };

let distinctId = 'anonymous';

export const productAnalytics: ProductAnalytics = {
  start: record('start'),
  identify(userId) {
    distinctId = userId;
    return record('identify')(userId);
  },
  registerSuperProperties: record('registerSuperProperties'),
  setUserProperties: record('setUserProperties'),
  track: record('track'),
  timeEvent: record('timeEvent'),
  flush: record('flush'),
  getDistinctId: async () => distinctId,
};
