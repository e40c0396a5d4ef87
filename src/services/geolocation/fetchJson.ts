import { fetchUncached } from '#/platform/fetchUncached';

/** The JSON document at an address. It fails when the answer doesn't begin within `wait` milliseconds. */
export async function fetchJson(address: string, wait: number): Promise<unknown> {
  const abort = new AbortController();
  const limit = setTimeout(() => abort.abort(), wait);
  try {
    const answer = await fetchUncached(address, { signal: abort.signal });
    if (!answer.ok) throw new Error(`${address} answered with status ${answer.status}`);
    clearTimeout(limit);
    return await answer.json();
  } finally {
    clearTimeout(limit);
  }
}
