import { useState } from 'react';
import type { ScanRecord } from '#/api/records/scan';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';

type Change = { changed: { item: ScanRecord; isViewable: boolean }[] };

/** Reports the connected brands that come into view, each once while the list is shown. */
export function useBagBrandImpressions() {
  const [seen] = useState(() => new Set<string | undefined>());
  return ({ changed }: Change) => {
    const appeared = changed.flatMap(({ item, isViewable }) => (isViewable ? [item] : []));
    for (const { gpcCategory, brand_id: brandId } of appeared) {
      if (!gpcCategory?.connectedProduct || seen.has(brandId)) continue;
      void AnalyticsService.sendEvent(ANALYTICS_EVENTS.BRAND_IMPRESSION, { origin: 'recyclingBag', brandId });
    }
    appeared.forEach(({ brand_id }) => seen.add(brand_id));
  };
}
