import { isAvailableAsync, requestReview } from 'expo-store-review';
import type { InAppReview } from './types';

export type * from './types';

export const inAppReview: InAppReview = { isAvailable: isAvailableAsync, request: requestReview };
