import { act, fireEvent, screen } from '@testing-library/react-native';
import { useImperativeHandle } from 'react';
import { DeviceActions } from '#/core/device/deviceSlice';
import { simulateLocation } from '#/platform/location/index.web';
import type { MapProps } from '#/platform/map/types';
import { makeStore } from '#test/makeStore';
import { renderIn } from '#test/renderIn';
import { VyMapView } from './VyMapView';

const mockShowRegion = jest.fn();
function MockMap({ ref }: MapProps) {
  useImperativeHandle(ref, () => ({ showRegion: mockShowRegion, zoomTo: jest.fn() }));
  return null;
}
jest.mock('#/platform/map', () => ({ MapView: (props: MapProps) => <MockMap {...props} /> }));

const HERE = { latitude: 59, longitude: 18 };

test('who was found a moment ago is shown there, and not at a cell tower', async () => {
  const store = makeStore();
  store.dispatch(DeviceActions.updateLocationSuccess({ coords: HERE, timestamp: Date.now() }));
  simulateLocation({ latitude: 60, longitude: 18, accuracy: 2000 });
  renderIn(store, <VyMapView coords={HERE} showMyPositionButton />);
  fireEvent.press(screen.getByLabelText('Show my position'));
  await act(() => new Promise((resolve) => setTimeout(resolve, 50)));
  expect(mockShowRegion.mock.lastCall).toMatchObject([HERE, expect.anything()]);
});
