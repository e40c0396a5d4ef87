import { renderHook } from '@testing-library/react-native';
import type { ScanRecord } from '#/api/records/scan';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { useBagBrandImpressions } from './useBagBrandImpressions';

const pack = (brand_id: string, connectedProduct = true) =>
  ({ brand_id, gpcCategory: { connectedProduct } }) as ScanRecord;

test('a connected brand is reported when its first package comes into view', () => {
  const sendEvent = jest.spyOn(AnalyticsService, 'sendEvent').mockResolvedValue(null);
  const { result } = renderHook(useBagBrandImpressions);
  const move = (isViewable: boolean, ...items: ScanRecord[]) => {
    sendEvent.mockClear();
    result.current({ changed: items.map((item) => ({ item, isViewable })) });
    return sendEvent.mock.calls.map(([, payload]) => (payload as { brandId: string }).brandId);
  };
  expect(move(true, pack('oat'), pack('plain', false))).toEqual(['oat']);
  expect(move(false, pack('oat'), pack('cola'))).toEqual([]);
  expect(move(true, pack('oat'), pack('plain'), pack('cola'))).toEqual(['cola']);
});
