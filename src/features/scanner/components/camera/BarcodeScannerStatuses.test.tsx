import { act, fireEvent, screen } from '@testing-library/react-native';
import { simulatePermission } from '#/platform/permissions/index.web';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { permissionSnapshotWatchers } from '#/services/permissions/permissionSnapshotWorkflows';
import { makeStore } from '#test/makeStore';
import { renderScreen } from '#test/renderScreen';
import { BarcodeScannerStatuses } from './BarcodeScannerStatuses';

const settled = () => act(() => new Promise((resolve) => setTimeout(resolve, 20)));

test('tells of each answer to the scanner’s question for the camera', async () => {
  const sendEvent = jest.spyOn(AnalyticsService, 'sendEvent').mockResolvedValue(null);
  simulatePermission('camera', 'denied');
  const store = makeStore({ watchers: permissionSnapshotWatchers() });
  renderScreen(
    store,
    <BarcodeScannerStatuses
      machine={{ status: 'idle', goToData: null, goTo: () => undefined }}
      statusMap={{}}
      extras={{}}
      gui={null}
      isScanning
      isWaiting={false}
      onScan={() => undefined}
    />,
  );
  await settled();
  for (const answer of ['denied', 'granted'] as const) {
    simulatePermission('camera', 'denied', answer);
    fireEvent.press(screen.getByText('Continue'));
    await settled();
  }
  const answers = sendEvent.mock.calls.flatMap(([event, data]) => (event === ANALYTICS_EVENTS.PERMISSIONS ? data : []));
  expect(answers).toEqual([
    { type: 'camera', origin: 'scanner', decision: 'reject' },
    { type: 'camera', origin: 'scanner', decision: 'approve' },
  ]);
});
