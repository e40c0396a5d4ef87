import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import type { AnyLottery } from './challengeFacts';

export const reportLotteryPress = ({ id, name, systemId, subSystemId }: AnyLottery, origin: string) =>
  void AnalyticsService.sendEvent(ANALYTICS_EVENTS.LOTTERY_CLICKED, {
    lottery_id: id,
    origin,
    lottery_title: name,
    system_id: systemId,
    sub_system_id: subSystemId,
  });
