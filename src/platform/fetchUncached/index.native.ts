import type { FetchUncached } from './types';

/** Expo's `fetch` drops the option `cache`. Android's client obeys the header; on iOS the build gives it no cache. */
export const fetchUncached: FetchUncached = (address, request) =>
  fetch(address, { ...request, headers: { ...request.headers, 'Cache-Control': 'no-store' } });
