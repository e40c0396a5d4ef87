import { useLastGiven } from './useLastGiven';

/** True from the first time that the condition holds. */
export const useHasBeen = (isTrue: boolean) => Boolean(useLastGiven(isTrue));
