import { dayjs, type DateInput } from '#/core/dates/dayjs';
import { getValueFromPath } from '#/core/data/getValueFromPath';
import { pick } from '../pick';
import { withoutPrivateDataAndAddresses } from '../withoutSecrets';

/** A record of the server or of a screen; only the fields that a normalizer works on are spelled out. */
type Fields = Record<string, unknown>;

const orDash = (value: unknown) => value || '-';
const isoText = (date: unknown) => (date ? dayjs(date as DateInput).toISOString() : '-');
const accessOf = (isPublic: unknown) => (isPublic ? 'Public' : 'Private');

type Scan = Fields & {
  location?: { coords?: { lat?: number; lng?: number } };
  station?: Fields;
  material?: Fields | null;
};

type ScanEvent = { scanData?: Scan; appCountryCode?: string | null; wasValidated?: boolean; amountOfItems?: number };

/** Stands in for the station while a scan waits in the bag. */
const NO_STATION: Fields = { name: '-', owner: '-', type: '', address: '', status: '' };

export function scansScanSuccessNormalizer({
  scanData: scan = {},
  appCountryCode = null,
  wasValidated,
  amountOfItems = 1,
}: ScanEvent) {
  const { lat = null, lng = null } = scan.location?.coords ?? {};
  const isAtStation = !scan.preScan || wasValidated;
  const station = isAtStation ? { ...scan.station, type: accessOf(scan.station?.isPublic) } : NO_STATION;
  const { addedPerson = '-' } = scan;

  return {
    packageName: scan.name,
    packageId: scan.package_id,
    scanId: scan.id,
    scanDate: isoText(scan.createdAt),
    materialName: orDash(scan.material?.name),
    materialId: orDash(scan.material?._id),
    ...pick(scan, 'overLimit', 'code', 'code_type'),
    distance: orDash(scan.distance),
    validated: scan.preScan ? wasValidated : true,
    preScan: scan.preScan,
    appCountryCode,
    scanner: addedPerson,
    recycler: scan.recycler ?? '-',
    amountOfItems,
    stationId: scan.stationId,
    stationName: station.name,
    stationOwner: station.owner,
    stationType: station.type,
    stationAddress: station.address,
    groupId: scan.group_id,
    stationStatus: station.status,
    pendingStation: station.status === 'PENDING',
    location: [lng, lat].join(', '),
    $latitude: lat,
    $longitude: lng,
    stationKind_of_recycling: orDash(station.kind_of_recycling),
    brandId: scan.brand_id,
    companyId: scan.company_id,
    ...pick(scan, 'brandName', 'companyName', 'weight'),
    depositValue: [scan.points && 'Points', scan.cash && 'Cash'].filter(Boolean),
    ...pick(scan, 'co2', 'cash', 'points', 'gpcCategory', 'xp'),
  };
}

type CollectedScans = { collectedScans?: Scan[]; appCountryCode?: string | null };

export function collectedScansUploadNormalizer({ collectedScans = [], appCountryCode = null }: CollectedScans) {
  const scans = collectedScans.map((scanData) =>
    scansScanSuccessNormalizer({ scanData, appCountryCode, wasValidated: true }),
  );
  type Field = keyof ReturnType<typeof scansScanSuccessNormalizer>;
  const last = scans.at(-1);
  const all = (field: Field) => scans.map((scan) => scan[field]);
  const ofLast = (field: Field) => (last ? last[field] : '');
  const total = (field: Field) => scans.reduce((sum, scan) => sum + (Number(scan[field]) || 0), 0);

  return {
    packageName: all('packageName'),
    scanDate: all('scanDate'),
    materialName: all('materialName'),
    materialId: all('materialId'),
    overLimit: all('overLimit'),
    code: all('code'),
    distance: ofLast('distance'),
    scan_ids: all('scanId'),
    stationsId: ofLast('stationId'),
    stationsName: ofLast('stationName'),
    stationsOwner: ofLast('stationOwner'),
    stationsStatus: ofLast('stationStatus'),
    stationsType: ofLast('stationType'),
    stationsAddress: ofLast('stationAddress'),
    stationsPending: ofLast('pendingStation'),
    locations: ofLast('location'),
    stationKind_of_recycling: ofLast('stationKind_of_recycling'),
    brandIds: all('brandId'),
    brandNames: all('brandName'),
    weights: all('weight'),
    co2: all('co2'),
    cash: all('cash'),
    points: all('points'),
    groupId: all('groupId'),
    gpcCategory: all('gpcCategory'),
    appCountryCode,
    total_co2: total('co2'),
    total_cash: total('cash'),
    total_points: total('points'),
    total_weights: total('weight'),
    xp: all('xp'),
    ...(last && { total_xp: total('xp') }),
    cartSize: scans.length,
  };
}

type StationSearch = Fields & {
  latitude?: number;
  longitude?: number;
  nearestStation?: { distance?: number }[];
  userCoordinates?: { latitude?: number; longitude?: number };
};

export const stationSearchNormalizer = (search: StationSearch) => ({
  ...pick(search, 'state', 'address', 'distance_from_house', 'owner', 'scanDistance', 'status', 'type_of_house'),
  ...pick(search, 'type_id', 'name', 'longitude', 'location_regarding_house', 'latitude'),
  stationLocation: search.latitude ? `${search.latitude},${search.longitude}` : '-',
  userLocation: search.userCoordinates ? `${search.userCoordinates.latitude},${search.userCoordinates.longitude}` : '-',
  ...pick(search, 'kind_of_recycling', 'isPublic', 'ignoreConditions', 'id'),
  distanceToNearestStation: orDash(search.nearestStation?.[0]?.distance),
  nearestStation: search.nearestStation,
});

export const clickStationsMarkerNormalizer = ({ markerData = {} }: { markerData?: Fields }) =>
  pick(markerData, 'id', 'name', 'address', 'status', 'isPublic', 'owner', 'latitude', 'longitude', 'type');

type RegisteredStation = {
  data: Fields & { location: { coordinates: number[] }; ml_result?: Fields };
  meta: { owner?: unknown; timestamp: { createdAt?: unknown } };
};

export function registerStationSuccessNormalizer({ data, meta }: RegisteredStation) {
  const { ml_result: classified = {}, ...station } = data;
  return {
    stationName: station.name,
    stationOwner: meta.owner,
    stationStatus: station.status,
    stationEnabled: !station.disabled,
    stationTypesIds: station.type_id,
    stationType: accessOf(station.public),
    location: station.location.coordinates.join(', '),
    kind_of_recycling: orDash(station.kind_of_recycling),
    type_of_house: orDash(station.type_of_house),
    location_regarding_house: orDash(station.location_regarding_house),
    distance_from_house: orDash(station.distance_from_house),
    registrationDate: meta.timestamp.createdAt,
    mode: station.mode,
    userTries: classified.user_ml_tries,
    predictedStatus: classified.predicted_status,
    userStationType: station.kind_of_recycling,
    predictedStationType: classified.predicted_label,
  };
}

type Redeemed = { redeemData?: Fields; voucherData?: Fields & { price?: Fields } };

export function redeemVoucherSuccessNormalizer({ redeemData = {}, voucherData = {} }: Redeemed) {
  const { price = {}, couponMethod } = voucherData;
  const method = couponMethod === 'kupong' ? 'coupon' : couponMethod;
  return {
    redeemName: redeemData.name,
    useMethod: redeemData.share ? 'Share' : 'Activate',
    redeemDate: isoText(redeemData.redeemDate || new Date()),
    createdAt: isoText(redeemData.createdAt),
    title: voucherData.title,
    voucherTypeId: voucherData.voucher_type_id,
    coupon_type: method,
    brandName: voucherData.brandName,
    couponMethod: method,
    couponId: redeemData.voucherId,
    brand_id: voucherData.brand_id,
    event_source: 'app',
    price_cash: price.cash,
    priceCurrency: price.currency,
    pricePoints: price.points,
  };
}

export const moneyVoucherSuccessNormalizer = ({ voucherData = {}, redeemData = {} }: Redeemed) => ({
  voucherId: voucherData.id,
  voucherBrandId: voucherData.brand_id,
  voucherTitle: voucherData.title,
  voucherType: voucherData.couponMethod,
  brandId: voucherData.brand_id,
  brandName: voucherData.brandName,
  voucherRedeemStartDate: isoText(voucherData.redeemStartDate),
  voucherRedeemEndDate: isoText(voucherData.redeemEndDate),
  cashbackCash: getValueFromPath(voucherData, 'cashback.cash'),
  cashbackPoints: getValueFromPath(voucherData, 'cashback.points'),
  priceCash: getValueFromPath(voucherData, 'price.cash'),
  pricePoints: getValueFromPath(voucherData, 'price.points'),
  priceCurrency: getValueFromPath(voucherData, 'price.currency'),
  redeemId: redeemData.id,
  redeemDate: isoText(redeemData.redeemDate),
  redeemVoucherId: redeemData.voucherId,
});

type Transaction = { source: Fields };

const sourceOf = ({ source }: Transaction) => ({ balanceId: source.balance_id, accountId: source.account_id });

type Donation = { data: Fields; transactionData: Transaction & { value: Fields } };

export const donationSuccessNormalizer = ({ data, transactionData }: Donation) => ({
  organizationEmail: data.email,
  organizationName: data.name,
  organizationType: data.type,
  ...sourceOf(transactionData),
  cash: transactionData.value.cash,
});

type Withdrawal = Fields & { transactionData: Transaction; bankData: Fields };

export const transferSuccessNormalizer = ({ type, withFee, cash, transactionData, bankData }: Withdrawal) => ({
  targetId: bankData.id,
  ...sourceOf(transactionData),
  bankId: bankData.bankId,
  bankName: bankData.bank,
  cash,
  type,
  service_fee: withFee,
});

export const redeemTrustlySuccessNormalizer = ({ cash, transactionData, bankData }: Withdrawal) => ({
  targetId: bankData.id,
  accountId: transactionData.source.account_id,
  cash,
});

export const clickNewsNotificationNormalizer = ({ item = {} }: { item?: Fields }) =>
  pick(item, 'id', 'title', 'type', 'datePublish', 'companyId', 'brandId', 'brandName');

export const problemReportNormalizer = ({ data = {} }: { data?: Fields }) => pick(data, 'problem', 'contact');

type Trophy = { data: Fields };

export const dashboardClickFeaturedTrophyNormalizer = ({ data }: Trophy) =>
  pick(data, 'id', 'title', 'level', 'type', 'brandId');

export const trophiesClickTrophyNormalizer = ({ data }: Trophy) => pick(data, 'id', 'title', 'type');

export const trophiesClickOpenShareNormalizer = ({ data }: Trophy) =>
  pick(data, 'id', 'title', 'level', 'type', 'from');

/** Screens go on reading their parameters, so this works on a copy. */
export function navigationPayloadNormalizer(params?: Fields | null) {
  const { statusBarConfig: _look, ...told } = withoutPrivateDataAndAddresses(params ?? {});
  return params ? told : undefined;
}
