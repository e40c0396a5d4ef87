import type { OverlayCardReward } from './overlayGamificationSlice';

type Amounts = Pick<OverlayCardReward, 'xp' | 'points' | 'connectedPoints' | 'cash' | 'cashFloat' | 'tickets'>;

export const NO_REWARD: Amounts = { xp: 0, points: 0, connectedPoints: 0, cash: 0 };

/** Whether a reward brings anything but tickets. */
export const hasAmounts = ({ xp, points, connectedPoints, cash, cashFloat }: Partial<Amounts>) =>
  Boolean(xp || points || connectedPoints || cash || cashFloat);
