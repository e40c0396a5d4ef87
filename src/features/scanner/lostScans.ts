import { call, select } from 'typed-redux-saga';
import { lostOnes, settleFailed, wasCutOff } from '#/api/rest/doOnce';
import { accessToken } from '#/api/token/accessToken';
import { tellUnconfirmed } from '#/core/appNotification/tellUnconfirmed';
import { selectTimeOffset } from '#/core/user/userSelectors';
import { selectUserScans } from '#/features/household/bagSelectors';

/*
 * A scan whose answer got lost keeps its key: the same package, scanned again, is not counted twice. It loses the key
 * once the user can see the package in the bag, for then the next equal one is another package. Who was told that the
 * scan has failed tries again without a look, so that one keeps its key even if the package comes into the bag late.
 */

/** Nothing comes into the bag that late, in milliseconds. */
const LATEST = 60_000;

/** Follows each bag that arrives. */
export function* settleLostScans() {
  const lost = lostOnes('preScanMulti');
  if (!lost.length) return;
  const scans = yield* select(selectUserScans());
  const offset = yield* select(selectTimeOffset());
  const newest = Math.max(...scans.map(({ createdAt }) => createdAt.getTime() + offset));
  for (const { key, since, lostAt, isLookedFor } of lost) {
    const isLookedAt = isLookedFor || lostAt < accessToken.session.began;
    if (isLookedAt && newest >= since) settleFailed(key);
  }
  if (yield* call(wasCutOff, { isScan: true })) yield* call(tellUnconfirmed);
  for (const { key, lostAt } of lost) if (Date.now() - lostAt > LATEST) settleFailed(key);
}
