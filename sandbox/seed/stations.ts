import { kilometresBetween, type Position } from '../position';
import { allTypes } from './stationTypes';
import { towns } from './towns';

export type Station = {
  _id: string;
  data: {
    name: string;
    address: string;
    location: { type: 'Point'; coordinates: [longitude: number, latitude: number] };
    /** Materials that it takes, as ids of station types. */
    type_id: string[];
    status: 'PENDING' | 'PENDING_CUSTOMER' | 'APPROVED' | 'SUCCESS';
    public: boolean;
    point_type: 'STATION';
    registerStationInfo_id: string;
    kind_of_recycling: string;
    type_of_house: string;
    location_regarding_house: string;
    distance_from_house: string;
    /** Metres; 0 leaves it to the market's parameter. */
    scan_distance: number;
    ignore_conditions: boolean;
    statistics: { co2: number; recyclers: number; recycled_packages: number };
    picture?: { source: string };
    source: string;
  };
  meta: { owner: string; timestamp: { createdAt: string; updatedAt: string } };
};

type Given = { id: string; name: string; address: string; position: Position; owner?: number } & Partial<
  Station['data']
>;

export function newStation({ id, position: [latitude, longitude], owner, ...data }: Given): Station {
  const now = new Date().toISOString();
  return {
    _id: id,
    data: {
      location: { type: 'Point', coordinates: [longitude, latitude] },
      type_id: allTypes,
      status: 'APPROVED',
      public: true,
      point_type: 'STATION',
      registerStationInfo_id: 'recycling_station',
      kind_of_recycling: 'recycling_station',
      type_of_house: '-',
      location_regarding_house: '-',
      distance_from_house: '-',
      scan_distance: 0,
      ignore_conditions: false,
      statistics: { co2: 0, recyclers: 0, recycled_packages: 0 },
      source: 'TOBRIN',
      ...data,
    },
    meta: { owner: String(owner ?? ''), timestamp: { createdAt: now, updatedAt: now } },
  };
}

export const kilometresTo = ({ data: { location } }: Station, position: Position) =>
  kilometresBetween([location.coordinates[1], location.coordinates[0]], position);

const METRES_PER_DEGREE = 111_320;
const GOLDEN_ANGLE = Math.PI * (3 - Math.sqrt(5));

/** The first lies in the middle; the others wind outwards like the seeds of a sunflower, evenly apart. */
function place([latitude, longitude]: Position, index: number): Position {
  const metres = 40 + 240 * Math.sqrt(index);
  const angle = index * GOLDEN_ANGLE;
  return [
    latitude + (metres * Math.cos(angle)) / METRES_PER_DEGREE,
    longitude + (metres * Math.sin(angle)) / (METRES_PER_DEGREE * Math.cos((latitude * Math.PI) / 180)),
  ];
}

/** A street has a station of each name. */
const names = ['recycling', 'school', 'car park'];

/** Three stations on each street; every third takes glass and metal only. */
export const stationsAround = (
  area: string,
  centre: Position,
  streets: string[],
  key = area.toLowerCase(),
): Station[] =>
  names.flatMap((name, round) =>
    streets.map((street, index) => {
      const number = round * streets.length + index;
      return newStation({
        id: `${key}-${number + 1}`,
        name: `${street} ${name}`,
        address: `${street} ${(round + 1) * 8 + index}, ${area}`,
        position: place(centre, number),
        type_id: number % 3 === 2 ? ['glass', 'metal'] : allTypes,
        statistics: { co2: 5200 + number * 730, recyclers: 40 + number * 7, recycled_packages: 310 + number * 52 },
      });
    }),
  );

export const stations: Station[] = [
  ...towns.flatMap(({ name, centre, streets }) => stationsAround(name, centre, streets)),
  newStation({
    id: 'home-of-the-demo-user',
    name: 'Bins at home',
    address: 'Hamngatan 3, Stockholm',
    position: [59.33329, 18.06873],
    owner: 1001,
    public: false,
    registerStationInfo_id: 'private_bin',
    kind_of_recycling: 'private_bin',
    type_id: ['plastic', 'paper'],
    scan_distance: 100,
  }),
  newStation({
    id: 'station-under-review',
    name: 'Strömgatan recycling',
    address: 'Strömgatan 12, Stockholm',
    position: [59.32861, 18.06615],
    owner: 1002,
    status: 'PENDING',
  }),
  newStation({
    id: '654a309a654aca742edce8a0',
    name: 'Demo station',
    address: 'Kungsträdgården, Stockholm',
    position: [59.34131566285244, 18.064057119190693],
  }),
];
