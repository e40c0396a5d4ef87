import { useState } from 'react';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';

export type BrandImpression = { origin: string; brandId?: string; campaignId?: string; campaignType?: string };

export const reportImpression = (impression: BrandImpression) =>
  void AnalyticsService.sendEvent(ANALYTICS_EVENTS.BRAND_IMPRESSION, impression);

/**
 * The properties with which a list reports each brand that comes into view, once while it exists. Items that appear
 * together don't count against each other. The arguments of the first drawing hold.
 */
export function useBrandImpressions<Item>(visiblePercent: number, impressionOf: (item: Item) => BrandImpression) {
  const [listProps] = useState(() => {
    const seen = new Set<string | undefined>();
    return {
      viewabilityConfig: { itemVisiblePercentThreshold: visiblePercent },
      onViewableItemsChanged({ changed }: { changed: { item: Item; isViewable: boolean }[] }) {
        const impressions = changed
          .flatMap(({ item, isViewable }) => (isViewable && item ? [impressionOf(item)] : []))
          .filter(({ brandId }) => brandId && !seen.has(brandId));
        for (const impression of impressions) {
          reportImpression(impression);
          seen.add(impression.brandId);
        }
      },
    };
  });
  return listProps;
}
