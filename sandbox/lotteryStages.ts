export const LOTTERY_STAGES = ['Running', 'Being drawn', 'Won', 'Lost'] as const;

export type LotteryStage = (typeof LOTTERY_STAGES)[number];
