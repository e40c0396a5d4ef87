/** `npx tsx bench/map.ts`: what one move of the map costs over 20,000 stations, beside the bare clustering index. */
import { performance } from 'node:perf_hooks';
import Supercluster from 'supercluster';
import type { Station } from '#/api/records/station';
import { CLUSTERING } from '#/features/stations/components/map/clusterStations';
import { createStationFinder } from '#/features/stations/components/map/createStationFinder';
import { boxOf, regionAround, zoomOf } from '#/features/stations/components/map/regions';
import { median } from './support/numbers';

const STATIONS = 20_000;
const MOVES = 2_000;
const ROUNDS = 7;
const CENTRE = { latitude: 59.334591, longitude: 18.06324 };

/** The same numbers in every run. */
let seed = 1;
const random = () => (seed = (seed * 48271) % 2147483647) / 2147483647;
const near = (spread: number) => ({
  latitude: CENTRE.latitude + (random() - 0.5) * spread,
  longitude: CENTRE.longitude + (random() - 0.5) * spread * 2,
});

const stations = Array.from({ length: STATIONS }, (_, index) => {
  const { latitude, longitude } = near(0.3);
  const geometry = { type: 'Point', coordinates: [longitude, latitude] };
  return { id: `${index}`, type: 'Feature', geometry, properties: { cluster: false } } as Station;
});
const moves = Array.from({ length: MOVES }, () => {
  const span = 0.012 * 2 ** Math.floor(random() * 4);
  return { ...regionAround(near(0.2)), latitudeDelta: span, longitudeDelta: span };
});

function measure(move: (region: (typeof moves)[number]) => unknown): number {
  const start = performance.now();
  moves.forEach(move);
  return (performance.now() - start) / MOVES;
}

async function main() {
  let marked = 0;
  const finder = createStationFinder({
    fetchStations: async () => stations,
    isOnline: () => false,
    onFound: ({ markers }) => (marked += markers.length),
    leastReach: 1000,
  });
  await finder.goTo(regionAround(CENTRE));

  const index = new Supercluster(CLUSTERING).load(stations);

  // The map's own pause before each look is no work.
  globalThis.setTimeout = ((look: () => void) => look()) as unknown as typeof setTimeout;
  marked = 0;
  // They take turns, so that neither has the machine's warming up to itself.
  const rounds = Array.from({ length: ROUNDS }, () => ({
    floor: measure((region) => index.getClusters(boxOf(region), zoomOf(region))),
    map: measure((region) => finder.follow(region)),
  }));
  const floor = median(rounds.map((round) => round.floor));
  const map = median(rounds.map((round) => round.map));

  const micros = (time: number) => `${(time * 1000).toFixed(1)} µs`;
  console.log(`${STATIONS} stations, ${(marked / MOVES / ROUNDS).toFixed(1)} markers a move`);
  console.log(`bare index  ${micros(floor)}`);
  console.log(`map         ${micros(map)}  (${(map / floor).toFixed(2)} ×)`);
}

void main();
