import { normalizeMlReview, type MlReview } from '#/api/records/mlReview';
import { AppConfig } from '#/core/config/AppConfig';

/** For the whole exchange, in milliseconds. */
export const CLASSIFIER_TIMEOUT = 10000;
/** The `errno` of the failure when the deadline has passed. */
export const TIMED_OUT = 'ETIME';

/** The classifier of station photos: a service of its own, which gets neither our token nor our headers. */
export const PeltarionService = {
  async checkImage({ base64 }: { base64: string }): Promise<Partial<MlReview>> {
    const abort = new AbortController();
    const timer = setTimeout(() => abort.abort(), CLASSIFIER_TIMEOUT);
    try {
      const answer = await fetch(AppConfig.PELTARION_END_POINT, {
        method: 'POST',
        headers: { 'Content-Type': 'application/json' },
        body: JSON.stringify({ instances: [{ data: base64 }] }),
        signal: abort.signal,
      });
      if (!answer.ok) throw new Error(`The classifier answered with status ${answer.status}`);
      const body = await answer.json();
      if (!body.results) throw new Error('The classifier’s answer has no results');
      return normalizeMlReview(body);
    } catch (failure) {
      throw abort.signal.aborted ? Object.assign(new Error('The classifier is late'), { errno: TIMED_OUT }) : failure;
    } finally {
      clearTimeout(timer);
    }
  },
};
