import type { ScanRecord } from '#/api/records/scan';
import type { Station } from '#/api/records/station';

type Package = Pick<ScanRecord, 'material'>;
type Taker = Pick<Station, 'type_id' | 'ignoreConditions'> | null | undefined;

export function takesPackage(station: Taker, { material }: Package): boolean {
  if (!station || station.ignoreConditions) return Boolean(station);
  if (!material) return false;
  return material.ignore_conditions || material.station_types_id.some((type) => station.type_id.includes(type));
}

/** What a station takes of a bag, and what it leaves. */
export const sortRecyclingBagItemsByMaterial = <Item extends Package>({
  station,
  recyclingBag,
}: {
  station: Taker;
  recyclingBag: Item[];
}) => ({
  supported: recyclingBag.filter((item) => takesPackage(station, item)),
  notSupported: recyclingBag.filter((item) => !takesPackage(station, item)),
});

/** The stations that take a package at least, each once. */
export const getRecyclingBagRecyclingAllowedStation = <Place extends Station>({
  recyclingBag,
  stations,
}: {
  recyclingBag: Package[];
  stations: Place[];
}): Place[] => {
  const allowed = stations.filter((station) => recyclingBag.some((item) => takesPackage(station, item)));
  return allowed.filter(({ id }, index) => allowed.findIndex((station) => station.id === id) === index);
};
