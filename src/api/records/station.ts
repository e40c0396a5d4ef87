import type { Answer } from '../rest/Api';
import { asList, type Served, type ServedList } from './lists';
import { type ItemAnswer, type RecordOf, type ServerDocument } from './normalizer';
import type { Picture } from './Picture';

export type GeoPoint = { type: 'Point'; coordinates: [longitude: number, latitude: number] };

/** Fields that keep the service's names. */
type StationFields = {
  name: string;
  address: string;
  /** One of `STATION_STATUSES`. */
  status: string;
  /** Ids of the station types that it takes. */
  type_id: string[];
  /** What its owner answered on registration; "-" for no answer. */
  type_of_house: string;
  kind_of_recycling: string;
  location_regarding_house: string;
  distance_from_house: string;
  /** The kind under which it was registered. */
  registerStationInfo_id?: string;
  /** Where it is known from; "OPENSTREET" for open map data. */
  source?: string;
};

export type StationDocument = ServerDocument<
  Served<StationFields, 'type_id'> & {
    location: GeoPoint;
    picture?: Picture | null;
    public: boolean;
    point_type: string;
    scan_distance?: number;
    ignore_conditions?: boolean;
    statistics?: { co2?: number; recyclers?: number; recycled_packages?: number } | null;
  }
>;

export function normalizeStation({ _id, data, meta }: Pick<StationDocument, '_id' | 'data' | 'meta'>) {
  const { location, picture, statistics } = data;
  const [longitude, latitude] = location.coordinates;
  return {
    id: _id,
    name: data.name,
    address: data.address,
    /** Id of the user who registered it. */
    owner: meta.owner,
    latitude,
    longitude,
    status: data.status,
    isPublic: data.public,
    /** "STATION" for all that the app shows. */
    pointType: data.point_type,
    type_id: asList(data.type_id),
    type_of_house: data.type_of_house,
    kind_of_recycling: data.kind_of_recycling,
    location_regarding_house: data.location_regarding_house,
    distance_from_house: data.distance_from_house,
    /** From how many metres packages can be dropped off; none or 0 leaves it to the market. */
    scanDistance: data.scan_distance,
    /** It takes every package, whatever the material. */
    ignoreConditions: data.ignore_conditions,
    registerStationInfo_id: data.registerStationInfo_id,
    source: data.source,
    statistics: {
      co2: statistics?.co2 || 0,
      recyclers: statistics?.recyclers || 0,
      recycledPackages: statistics?.recycled_packages || 0,
    },
    type: 'Feature' as const,
    geometry: location,
    properties: { cluster: false as const },
    ...(picture && { image: picture.source }),
  };
}

/** A recycling station, and at the same time a point feature for the map's clusters. */
export type Station = RecordOf<typeof normalizeStation> & {
  /** Metres from the user, in lists that were measured. */
  distance?: number;
};

type StationList = { stations?: ServedList<StationDocument> };

export const normalizeStations = ({
  stations,
  result,
  ...envelope
}: ItemAnswer<StationList | undefined> & StationList): Answer<Station[]> => ({
  ...envelope,
  // One without a place would take all others away.
  result: asList(stations ?? result?.stations)
    .filter(({ data }) => asList(data.location?.coordinates).length)
    .map(normalizeStation),
});
