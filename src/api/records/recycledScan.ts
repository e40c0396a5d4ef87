import type { RecordOf, ServerDocument } from './normalizer';
import { scansOf, type ScanEnums } from './scan';
import { toDate } from './serverTime';
import type { GeoPoint, Station } from './station';

type RecycledDocument = ServerDocument<{
  enums: Pick<ScanEnums, 'code_id' | 'type_id' | 'station_id' | 'name' | 'location'> & {
    original_location?: GeoPoint;
    receipt_id: string;
  };
}> & { station?: Partial<Station> };

function toRecycled({ _id, data: { enums }, meta, station = {}, ...rest }: RecycledDocument) {
  return {
    id: _id,
    codeId: enums.code_id,
    typeId: enums.type_id,
    name: enums.name,
    /** The station's place; the package was scanned at the original one. */
    location: enums.location,
    original_location: enums.original_location,
    stationId: enums.station_id,
    station,
    receiptId: enums.receipt_id,
    createdAt: toDate(meta.timestamp.createdAt),
    preScan: false as const,
    ...rest,
  };
}

/** A package that was dropped off. */
export type RecycledScan = RecordOf<typeof toRecycled>;

export const normalizeConfirmPreScans = scansOf((scans: RecycledDocument[]) => scans.map(toRecycled));
