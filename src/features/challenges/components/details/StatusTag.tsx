import type { ShownStatus } from '../statusLooks';
import { TextStatus } from '../TextStatus';

/** The first that is set gives the tag. */
const STATES = [
  ['isUnderReview', 'underReview'],
  ['isProgressPending', 'progressPending'],
  ['isPendingProcess', 'inProgress'],
  ['isHidden', 'hidden'],
  ['isCantComplete', 'cantComplete'],
  ['isDone', 'done'],
  ['isNew', 'new'],
] as const satisfies [string, ShownStatus][];

type Props = Partial<Record<(typeof STATES)[number][0] | 'fromChallenges', boolean>>;

/** A trophy has a tag only when it is done. */
export function StatusTag({ fromChallenges, ...flags }: Props) {
  const status = STATES.find(([flag]) => flags[flag])?.[1];
  return status && (fromChallenges || flags.isDone) ? <TextStatus status={status} /> : null;
}
