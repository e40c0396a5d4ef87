import { showNotice } from '../shared/showNotice';
import { standIn } from '../shared/standIn';
import type { InAppReview } from './types';

export type * from './types';

const { record } = standIn('inAppReview');

export const inAppReview: InAppReview = {
  isAvailable: async () => true,
  async request() {
    await record('request')();
    showNotice('A phone asks for a rating in its app store here.');
  },
};
