import type { FetchUncached } from './types';

export const fetchUncached: FetchUncached = (address, request) => fetch(address, { ...request, cache: 'no-store' });
