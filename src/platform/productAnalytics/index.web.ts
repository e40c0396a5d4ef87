import type { ProductAnalytics } from './types';
import { standIn } from '../shared/standIn';

export type * from './types';

const { recorded, record, recordAll } = standIn('productAnalytics');
export { recorded as recordedProductAnalytics };

let distinctId = 'anonymous';

export const productAnalytics: ProductAnalytics = {
  ...recordAll('start', 'registerSuperProperties', 'setUserProperties', 'track', 'timeEvent', 'flush'),
  identify(userId) {
    distinctId = userId;
    return record('identify')(userId);
  },
  getDistinctId: async () => distinctId,
};
