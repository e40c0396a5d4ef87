import { select } from 'typed-redux-saga';
import { settle, unsettledRequests } from '#/api/lostAnswers/stages';
import { tellCutOff } from '#/api/lostAnswers/outcome/tell';
import { serviceTime } from '#/core/time/serviceClock';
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
  const lost = unsettledRequests('preScanMulti').filter(({ stage }) => !['sent', 'sent again'].includes(stage));
  if (!lost.length) return;
  const scans = yield* select(selectUserScans());
  const newest = Math.max(...scans.map(({ createdAt }) => createdAt.getTime()));
  for (const { key, firstSentAt, stage } of lost) if (stage !== 'lost' && newest >= firstSentAt) settle(key);
  yield* tellCutOff('preScanMulti');
  for (const { key, latestDoneAt } of lost) if (serviceTime() - latestDoneAt > LATEST) settle(key);
}
