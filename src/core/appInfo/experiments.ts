import { deviceFacts } from '#/platform/deviceFacts';

/** Last digits from here on take path A: with 0, every device. */
export const onBoardingFlowIndex = 0;
/** Last digits below this one take path A. */
export const gettingStartedFlowIndex = 8;

export const isSelectAPathBasedOnUUID = (): boolean =>
  Number(deviceFacts.uniqueId.match(/\d/g)?.at(-1) ?? 0) >= onBoardingFlowIndex;

export const isSelectAPathBasedOnUserId = (userId: number): boolean => userId % 10 < gettingStartedFlowIndex;
