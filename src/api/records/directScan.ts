import { removeDecimals } from '#/core/co2/removeDecimals';
import type { ServerDocument } from './normalizer';
import { normalizePackageFields, scanOf, type PackageFields, type ScanEnums, type ScanValue } from './scan';
import { toDate } from './serverTime';
import type { Station } from './station';

type DirectDocument = ServerDocument<{
  enums: Pick<ScanEnums, 'code_id' | 'type_id' | 'station_id' | 'name' | 'location'>;
}> &
  Omit<PackageFields, 'value'> & { value: ScanValue; image?: string; overLimit?: boolean; station?: Partial<Station> };

/** A package that was scanned at a station, without a bag. */
function toDirectScan({ _id, data: { enums }, meta, value, station = {}, ...rest }: DirectDocument) {
  return {
    id: _id,
    codeId: enums.code_id,
    typeId: enums.type_id,
    name: enums.name,
    cash: value.cash,
    points: value.points,
    co2: removeDecimals(value.co2),
    location: enums.location,
    stationId: enums.station_id,
    station,
    createdAt: toDate(meta.timestamp.createdAt),
    updatedAt: toDate(meta.timestamp.updatedAt),
    ...normalizePackageFields(rest),
  };
}

export const normalizeScan = scanOf(toDirectScan);
