export const LOTTERY_STAGES = ['Running', 'Drawing', 'Won', 'Lost'] as const;

export type LotteryStage = (typeof LOTTERY_STAGES)[number];
