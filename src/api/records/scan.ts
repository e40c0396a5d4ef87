import { removeDecimals } from '#/core/co2/removeDecimals';
import type { RewardEntry } from '#/core/rewards/RewardScheme';
import type { Answer } from '../rest/Api';
import { toHousehold, type HouseholdAccount } from './household';
import { asList, withLists } from './lists';
import { fromListAnswer, type ItemAnswer, type ListAnswer, type ServerDocument } from './normalizer';
import { toDate } from './serverTime';
import type { GeoPoint, Station } from './station';

/** What a package is made of. */
export type ScannedMaterial = {
  _id: string;
  name?: string;
  image?: string;
  /** The station types that take it. */
  station_types_id: string[];
  /** Every station takes it. */
  ignore_conditions?: boolean;
  title?: string;
  desc?: string;
  button?: string;
  /** How to sort it, each with an optional link. */
  recycle_information: {
    data?: {
      title?: string;
      desc?: string;
      web_button_type?: string;
      web_button_label?: string;
      web_link_for_button?: string;
    };
  }[];
};

/** The product's category, with a reward that the service suggests for it. */
export type GpcCategory = {
  /** "CASHBACK", "COUPON", "CHALLENGE", "LOTTERY" or "OWNER_CATEGORY". */
  type?: string;
  /** The suggested reward. */
  item_id?: string;
  brand_id?: string;
  brick?: string;
  connectedProduct?: boolean;
  /** The least age in years. */
  age_restriction?: number | null;
};

export type ScanValue = {
  cash: number;
  points: number;
  /** Grams. */
  co2: number;
  xp: number;
  connected_points?: number;
  weight?: number;
  scan_reward?: RewardEntry[];
  recycle_reward?: RewardEntry[];
  age_restriction_value_token?: string;
};

/** Package facts that keep the service's names. */
export type PackageFields = {
  material?: ScannedMaterial;
  weight?: number;
  brand_id?: string;
  company_id?: string;
  package_id?: string;
  /** The brand is connected to the service. */
  companyConnected?: boolean;
  packageInstructionId?: string;
  legalInstructionId?: string;
  bonusesProductsInfo?: Record<string, unknown>;
  value?: ScanValue;
  overLimitMonthLimit?: boolean;
  overLimitError?: { title?: string };
  /** Package data that is still missing. */
  packageReviewFields?: { id: string; active: boolean; status: string }[];
  /** The household bag that holds the package. */
  group_id?: string;
  group?: HouseholdAccount;
};

/** A scanned package that lies in a recycling bag. Scan answers and the bag itself each leave some fields out. */
export type ScanRecord = PackageFields & {
  id: string;
  code: string;
  codeId: string;
  code_type?: string;
  typeId: string;
  name: string;
  image: string;
  brandName?: string;
  companyName?: string;
  gpcCategory?: GpcCategory;
  /** The product is not in the catalogue. */
  unknownPackage?: boolean;
  /** The user may supply missing data. */
  allowToChange?: boolean;
  cash: number;
  points: number;
  xp: number;
  /** Whole grams, unless that would be none. */
  co2: number;
  scanReward: RewardEntry[];
  recycleReward: RewardEntry[];
  /** It is beyond the user's limit and earns nothing. */
  overLimit: boolean;
  /** "PRIVATE" or "HOUSEHOLD". */
  recycle_bag_type?: string;
  /** Account id of the member who scanned it. */
  addedPerson: string;
  location?: GeoPoint;
  stationId?: string;
  station: Partial<Station> | null;
  createdAt: Date;
  /** Scanned, and not recycled yet. */
  preScan: true;
  is_connect_to_challenge?: boolean;
  action_status?: string;
  challenge_id?: string;
};

const TRIGGER_CHALLENGE = 'TRIGGER_CHALLENGE';

/** A scan that starts a challenge; nothing went into the bag. */
export type ChallengeTrigger = {
  id: string;
  stationId?: string;
  action_status: typeof TRIGGER_CHALLENGE;
  is_connect_to_challenge: boolean;
  challenge_id: string;
  preScan: true;
};

export type ScanEnums = {
  code: string;
  code_id: string;
  code_type?: string;
  type_id: string;
  station_id: string;
  name: string;
  image: string;
  location?: GeoPoint;
  overLimit: boolean;
  unknownPackage?: boolean;
  allowToChange?: boolean;
  brand_name?: string;
  company_name?: string;
  gpcCategory?: GpcCategory;
  group_id?: string;
  recycle_bag_type?: string;
};

type ScanDocument = ServerDocument<{ enums: ScanEnums; value: ScanValue }> &
  PackageFields & {
    station?: Partial<Station> | null;
    action_status?: string;
    is_connect_to_challenge?: boolean;
    challenge_id?: string;
  };

type TriggerDocument = Omit<ChallengeTrigger, 'id' | 'stationId' | 'preScan'> & { _id: string; station_id?: string };

export const normalizePackageFields = <Fields extends PackageFields>({ ...fields }: Fields): Fields => {
  const { material, group } = fields;
  if (material) fields.material = withLists(material, 'station_types_id', 'recycle_information');
  if (group?.data) fields.group = toHousehold(group);
  if ('packageReviewFields' in fields) fields.packageReviewFields = asList(fields.packageReviewFields);
  return fields;
};

/** What every answer tells of a package in a bag. */
function toScan({ _id, data, meta, station = {}, ...rest }: ScanDocument, own: Partial<ScanRecord>): ScanRecord {
  const { enums, value } = data;
  return {
    id: _id,
    code: enums.code,
    codeId: enums.code_id,
    typeId: enums.type_id,
    name: enums.name,
    image: enums.image,
    unknownPackage: enums.unknownPackage,
    cash: value.cash,
    points: value.points,
    xp: value.xp,
    co2: removeDecimals(value.co2),
    scanReward: asList(value.scan_reward),
    recycleReward: asList(value.recycle_reward),
    overLimit: enums.overLimit,
    recycle_bag_type: enums.recycle_bag_type,
    addedPerson: meta.owner && String(meta.owner),
    location: enums.location,
    stationId: enums.station_id,
    station,
    createdAt: toDate(meta.timestamp.createdAt),
    preScan: true,
    ...own,
    ...normalizePackageFields(rest),
    value: rest.value ?? value,
  };
}

const toPreScan = (document: ScanDocument) => toScan(document, { group_id: document.data.enums.group_id });

const toCodedPreScan = (document: ScanDocument) => {
  const { code_type, group_id } = document.data.enums;
  return toScan(document, { code_type, group_id });
};

const toBagItem = (document: ScanDocument) => {
  const { brand_name, company_name, allowToChange, gpcCategory } = document.data.enums;
  return toScan(document, { brandName: brand_name, companyName: company_name, allowToChange, gpcCategory });
};

const isTrigger = (document: ScanDocument | TriggerDocument | undefined): document is TriggerDocument =>
  document?.action_status === TRIGGER_CHALLENGE;

const toTrigger = ({ _id, station_id, ...rest }: TriggerDocument): ChallengeTrigger => ({
  id: _id,
  stationId: station_id,
  ...rest,
  preScan: true,
});

const toScanOrTrigger = (document: ScanDocument | TriggerDocument) =>
  isTrigger(document) ? toTrigger(document) : toPreScan(document);

/** These answers keep nothing of the envelope but its success. */
export const scanOf =
  <Document, Scan>(toRecord: (document: Document) => Scan) =>
  ({ result }: ItemAnswer<Document>): Answer<Scan> => ({ success: true, result: toRecord(result) });

export const scansOf = <Document, Scan>(toRecords: (documents: Document[]) => Scan[]) =>
  fromListAnswer(({ results }: ListAnswer<Document>): Answer<Scan[]> => ({
    success: true,
    result: toRecords(results),
  }));

export const normalizePreScan = scanOf(toScanOrTrigger);
export const normalizeDemoScan = scanOf(toPreScan);
export const normalizeRecyclingBagItem = scanOf(toBagItem);

export const normalizePreScans = scansOf((scans: (ScanDocument | TriggerDocument)[]) => scans.map(toScanOrTrigger));
export const normalizeRecyclingBag = scansOf((scans: ScanDocument[]) => scans.map(toBagItem));

/** When the first code starts a challenge, the answer is about that alone. */
export const normalizePreScanMulti = scansOf(
  (scans: (ScanDocument | TriggerDocument)[]): (ScanRecord | ChallengeTrigger)[] =>
    isTrigger(scans[0]) ? [toTrigger(scans[0])] : (scans as ScanDocument[]).map(toCodedPreScan),
);
