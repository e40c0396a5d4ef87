import { render } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import type { ScanRecord } from '#/api/records/scan';
import type { RegisterStationInfo } from '#/api/records/stationKind';
import type { MapMarkerProps } from '#/platform/map/types';
import type { MarkerEntry } from '../map/clusterStations';
import { StationMarkersLayer } from './StationMarkersLayer';

const mockMarker = jest.fn<null, [MapMarkerProps]>(() => null);
jest.mock('#/platform/map', () => ({ MapMarker: (props: MapMarkerProps) => mockMarker(props) }));

const geometry = { type: 'Point', coordinates: [18, 59] };
const station = (id: string, fields: object) =>
  ({ id, geometry, properties: { cluster: false }, status: 'APPROVED', type_id: ['metal'], ...fields }) as MarkerEntry;
const kind = (id: string, type: string, icon?: string) =>
  ({ _id: id, data: { type, ...(icon && { station_icon: { source: icon } }) } }) as RegisterStationInfo;

const markers = () => [
  { id: 7, geometry, properties: { cluster: true, point_count_abbreviated: '1.5k' } } as unknown as MarkerEntry,
  station('closed', { registerStationInfo_id: 'park', status: 'SUCCESS' }),
  station('glass', { registerStationInfo_id: 'park', type_id: ['glass'] }),
  station('home', { registerStationInfo_id: 'home' }),
  station('of an unknown kind', { isPublic: true }),
  station('own picture', { registerStationInfo_id: 'pictured' }),
  station('rejected bin', { kind_of_recycling: 'public_trash_can', status: 'PENDING_CUSTOMER' }),
];

const props: ComponentProps<typeof StationMarkersLayer> = {
  markers: markers(),
  mapInitialized: true,
  isNotActiveMarkers: false,
  recyclingBag: [{ material: { _id: '1', station_types_id: ['metal'] } } as ScanRecord],
  stationsInfo: [kind('home', 'private'), kind('park', 'public'), kind('pictured', 'public', 'https://a.test/1.png')],
  onPress: () => undefined,
};
const looks = () => mockMarker.mock.calls.splice(0).map(([{ look }]) => look);

test('a marker looks new when its drawing or size changes, and at no other time', () => {
  const { rerender } = render(<StationMarkersLayer {...props} />);
  const usual = looks();
  expect(usual).toEqual([
    '1.5k false',
    'publicClosed 48',
    'publicInactive 48',
    'private 48',
    'public 48',
    'https://a.test/1.png false',
    'trashCanRejected 48',
  ]);

  // Nor does it change places with others.
  rerender(<StationMarkersLayer {...props} markers={markers().reverse()} />);
  expect(looks()).toEqual(usual);

  rerender(<StationMarkersLayer {...props} isNotActiveMarkers nearestStationId="home" />);
  expect(looks()).toEqual([
    '1.5k true',
    'publicInactive 48',
    'publicInactive 48',
    'private 48',
    'publicInactive 48',
    usual[5],
    'trashCanInactive 48',
  ]);

  const viewedStationCard = props.markers[3] as (typeof props)['viewedStationCard'];
  rerender(<StationMarkersLayer {...props} recyclingBag={[]} viewedStationCard={viewedStationCard} />);
  const [cluster, closed, , home, , , rejected] = looks();
  expect([cluster, home, rejected, closed]).toEqual([
    '1.5k false',
    'privateInactive 52',
    'trashCanInactive 48',
    'publicInactive 48',
  ]);
});
