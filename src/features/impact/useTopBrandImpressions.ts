import { useRef } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import type { TopListEntry } from '#/api/records/impact';
import { reportImpression } from '#/features/brands/useBrandImpressions';

/** How far above the brands they count as seen. */
const REACH = 400;

export const sendMixpanelEvent = ({ brand_id }: TopListEntry) =>
  reportImpression({ origin: 'impact', brandId: brand_id });

/** Reports the top brands once, when the user first scrolls to them. */
export function useTopBrandImpressions(topBrands?: TopListEntry[] | null) {
  const anchor = useRef<number>(null);
  const areSent = useRef(false);
  return {
    setAnchorPositionValue({ nativeEvent }: LayoutChangeEvent) {
      anchor.current = nativeEvent.layout.y;
    },
    handleScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      const { y } = nativeEvent.contentOffset;
      if (areSent.current || anchor.current === null || y <= anchor.current - REACH || y >= anchor.current) return;
      areSent.current = true;
      topBrands?.forEach(sendMixpanelEvent);
    },
  };
}
