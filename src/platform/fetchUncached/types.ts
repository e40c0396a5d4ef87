/** A `fetch` whose answer stays out of the HTTP cache, which lies on the disk in the clear and outlives a logout. */
export type FetchUncached = (
  address: string,
  request: { method?: string; headers?: Record<string, string>; body?: string; signal?: AbortSignal },
) => Promise<Response>;
