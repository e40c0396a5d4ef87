import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import type { ScanRecord } from '#/api/records/scan';
import type { Station } from '#/api/records/station';
import { isBeyond } from '../position/isBeyond';
import { nearbyCandidates } from './nearbyCandidates';
import { StationCard } from './StationCard';

const USER = { latitude: 0, longitude: 10 };
const METRES_PER_DEGREE = 110_574;
const at = (metres: number, fields: Partial<Station> = {}) =>
  ({
    ...USER,
    id: `${metres}`,
    name: 'Park',
    type_id: ['glass'],
    latitude: metres / METRES_PER_DEGREE,
    ...fields,
  }) as Station;
const distances = (metres: number[]) =>
  nearbyCandidates(
    metres.map((one) => at(one)),
    USER,
  ).map(({ distanceToStation }) => distanceToStation);

test('the ten nearest within a kilometre are offered, nearest first', () => {
  expect(distances([1001, 1000, 3])).toEqual([3, 1000]);
  expect(distances([19, 18, 17, 16, 15, 14, 13, 12, 11, 10, 1])).toEqual([1, 10, 11, 12, 13, 14, 15, 16, 17, 18]);
});

test.each([
  [50, 50, false],
  [50, 51, true],
  [0, 900, false],
  [NaN, 900, false],
])('with a limit of %d metres, is a move of %d too far? %s', (limit, metres, expected) => {
  expect(isBeyond(limit, USER, at(metres))).toBe(expected);
});

const handlers = {
  onOpenStation: jest.fn(),
  startRecycling: jest.fn(),
  addNewStation: jest.fn(),
  clearFilters: jest.fn(),
  setViewedStationCard: jest.fn(),
};
const bottle = { material: { station_types_id: ['glass'] } } as ScanRecord;
const cards = (stations: Station[], props: Partial<ComponentProps<typeof StationCard>> = {}) => (
  <StationCard
    {...handlers}
    stations={stations}
    recycleBagMaterialRecycleStations={stations}
    recyclingBag={[bottle]}
    userLocationCoords={USER}
    isLoadingMap={false}
    {...props}
  />
);

test.each([
  ['Add drop-off locations', [], null, handlers.addNewStation],
  ['Clear filters', [], ['metal'], handlers.clearFilters],
  ['Add recycle location', [at(1001)], null, handlers.addNewStation],
])('without a card the way on is "%s"', (label, stations, stationTypesIds, handler) => {
  handler.mockClear();
  render(cards(stations, { stationTypesIds }));
  fireEvent.press(screen.getByText(label));
  expect(handler).toHaveBeenCalledTimes(1);
});

test('a card offers the drop-off up to its station’s reach, for what the station takes', () => {
  jest.useFakeTimers();
  render(cards([at(100)]));
  expect(screen.getByRole('button', { name: 'Drop off here' })).toBeEnabled();

  screen.rerender(cards([at(101, { id: '100' })]));
  expect(screen.queryByText('Move closer')).toBeNull();
  act(() => jest.advanceTimersByTime(800));
  expect(screen.getByText('Move closer')).toBeDisabled();

  screen.rerender(cards([at(250, { id: '100', scanDistance: 250 })]));
  expect(screen.getByText('Drop off here')).toBeEnabled();

  screen.rerender(cards([at(5)], { isDroppingOff: true }));
  expect(screen.getByRole('button', { name: 'Drop off here' })).toBeDisabled();

  screen.rerender(cards([at(5, { type_id: ['metal'] })]));
  expect(screen.queryByTestId('stations_button_recycleHere')).toBeNull();
  jest.useRealTimers();
});

test('cards that return after a reload leave the map where the user has moved it', () => {
  const map = { showRegion: jest.fn(), zoomTo: jest.fn() };
  const stations = [at(5), at(50)];
  const props = { mapRef: { current: map } };
  render(cards(stations, props));
  expect(map.showRegion).toHaveBeenCalledTimes(1);
  const [viewedStationCard] = handlers.setViewedStationCard.mock.lastCall!;

  screen.rerender(cards(stations, { ...props, viewedStationCard, isLoadingMap: true }));
  screen.rerender(cards(stations, { ...props, viewedStationCard }));
  expect(map.showRegion).toHaveBeenCalledTimes(1);
});
