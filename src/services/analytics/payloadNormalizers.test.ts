import * as normalizers from './payloadNormalizers';

const { scansScanSuccessNormalizer: ofScan, collectedScansUploadNormalizer: ofScans } = normalizers;

const station = { name: 'Bin', owner: 'City', address: 'Street 1', status: 'PENDING', isPublic: true };
const scan = {
  id: 's1',
  name: 'Can',
  createdAt: '2024-03-01T12:00:00+01:00',
  material: { name: 'Metal' },
  location: { coords: { lat: 59.25, lng: 18.5 } },
  distance: 0,
  recycler: null,
  points: 5,
  cash: 0,
  weight: 20,
  xp: 3,
  station,
};

test('a scan at a station', () => {
  expect(ofScan({ scanData: scan, appCountryCode: 'SE', amountOfItems: 2 })).toMatchObject({
    packageName: 'Can',
    scanId: 's1',
    scanDate: '2024-03-01T11:00:00.000Z',
    materialName: 'Metal',
    materialId: '-',
    distance: '-',
    validated: true,
    appCountryCode: 'SE',
    scanner: '-',
    recycler: '-',
    amountOfItems: 2,
    stationName: 'Bin',
    stationType: 'Public',
    pendingStation: true,
    stationKind_of_recycling: '-',
    location: '18.5, 59.25',
    $latitude: 59.25,
    $longitude: 18.5,
    depositValue: ['Points'],
  });
});

test('a scan in the bag has no station until it is recycled', () => {
  const scanData = { ...scan, preScan: true };
  expect(ofScan({ scanData, wasValidated: false })).toMatchObject({
    validated: false,
    stationName: '-',
    stationType: '',
    pendingStation: false,
  });
  expect(ofScan({ scanData, wasValidated: true })).toMatchObject({ validated: true, stationName: 'Bin' });
});

test('a scan without place or station', () => {
  expect(ofScan({ scanData: {} })).toMatchObject({
    scanDate: '-',
    location: ', ',
    $latitude: null,
    stationType: 'Private',
    stationName: undefined,
    depositValue: [],
  });
});

test('recycled scans are added up, with the station of the last one', () => {
  const second = { ...scan, id: 's2', weight: undefined, station: { ...station, name: 'Other', owner: undefined } };
  expect(ofScans({ collectedScans: [scan, second] })).toMatchObject({
    scan_ids: ['s1', 's2'],
    weights: [20, undefined],
    stationsName: 'Other',
    stationsOwner: undefined,
    total_weights: 20,
    total_points: 10,
    total_xp: 6,
    cartSize: 2,
  });
  const empty = ofScans({});
  expect(empty).toMatchObject({ scan_ids: [], stationsName: '', total_co2: 0, cartSize: 0 });
  expect(empty).not.toHaveProperty('total_xp');
});

test('a station search', () => {
  const search = { state: 'station is found', latitude: 59.25, longitude: 18.5, nearestStation: [{ distance: 12 }] };
  expect(normalizers.stationSearchNormalizer(search)).toMatchObject({
    stationLocation: '59.25,18.5',
    userLocation: '-',
    distanceToNearestStation: 12,
  });
  expect(normalizers.stationSearchNormalizer({ latitude: 0, nearestStation: [{ distance: 0 }] })).toMatchObject({
    stationLocation: '-',
    distanceToNearestStation: '-',
  });
});

test('a registered station', () => {
  const data = { name: 'Bin', location: { coordinates: [18.5, 59.25] }, ml_result: { predicted_label: 'metal' } };
  const created = '2024-03-01';
  expect(
    normalizers.registerStationSuccessNormalizer({ data, meta: { owner: 'me', timestamp: { createdAt: created } } }),
  ).toMatchObject({
    stationName: 'Bin',
    stationOwner: 'me',
    stationEnabled: true,
    stationType: 'Private',
    location: '18.5, 59.25',
    kind_of_recycling: '-',
    userStationType: undefined,
    registrationDate: created,
    predictedStationType: 'metal',
  });
});

test('a coupon and a money voucher', () => {
  const redeemData = { share: true, redeemDate: new Date('2024-03-01'), voucherId: 'v1' };
  const voucherData = { couponMethod: 'kupong', price: { cash: 5, points: 7, currency: 'SEK' } };
  expect(normalizers.redeemVoucherSuccessNormalizer({ redeemData, voucherData })).toMatchObject({
    useMethod: 'Share',
    redeemDate: '2024-03-01T00:00:00.000Z',
    createdAt: '-',
    coupon_type: 'coupon',
    couponMethod: 'coupon',
    price_cash: 5,
    priceCurrency: 'SEK',
  });
  expect(normalizers.moneyVoucherSuccessNormalizer({ redeemData, voucherData: { cashback: {} } })).toMatchObject({
    voucherRedeemEndDate: '-',
    cashbackCash: undefined,
    priceCash: null,
  });
});

test('a withdrawal and a donation', () => {
  const source = { balance_id: 'b1', account_id: 'a1' };
  const bankData = { id: 't1', bankId: 'k1', bank: 'Bank' };
  expect(
    normalizers.transferSuccessNormalizer({
      type: 'bank',
      withFee: true,
      cash: 50,
      transactionData: { source },
      bankData,
    }),
  ).toEqual({
    targetId: 't1',
    balanceId: 'b1',
    accountId: 'a1',
    bankId: 'k1',
    bankName: 'Bank',
    cash: 50,
    type: 'bank',
    service_fee: true,
  });
  expect(
    normalizers.donationSuccessNormalizer({
      data: { email: 'trees@example.com', name: 'Trees', type: 'nature' },
      transactionData: { source, value: { cash: 50, points: 0 } },
    }),
  ).toEqual({
    organizationEmail: 'trees@example.com',
    organizationName: 'Trees',
    organizationType: 'nature',
    balanceId: 'b1',
    accountId: 'a1',
    cash: 50,
  });
});

test('addresses in a route’s parameters stay on the phone', () => {
  const recipient = { value: 'ann@example.com' };
  const own = { email: 'anna@example.com', phone: '+46701234567', verify: { number: '+46701234567' } };
  const params = { ...recipient, ...own, mode: 'a' };
  expect(normalizers.navigationPayloadNormalizer(params)).toEqual({ verify: {}, mode: 'a' });
});

test('a route without parameters has no payload', () => {
  expect(normalizers.navigationPayloadNormalizer()).toBeUndefined();
});
