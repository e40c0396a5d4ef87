import type { ResponseNormalizer } from '../rest/Api';
import { normalizeAppInfo } from './appInfo';
import { normalizeBrands } from './brand';
import { normalizeGuide } from './guide';
import { normalizeHouseholdAccounts } from './household';
import { normalizeNotifications } from './newsItem';
import { normalizePackageTypes } from './packageCatalog';
import { normalizeRecyclingBag } from './scan';
import { normalizeStations } from './station';
import { normalizeStationTypesInit } from './stationType';
import { normalizeUserTrophies } from './trophy';
import { normalizeUserReceipts } from './userReceipt';
import { normalizeVouchers } from './voucher';

const document = (data: object) => ({ _id: 'a', data, meta: { timestamp: {} } });

describe.each([null, undefined])('a list that the service sends as %s', (none) => {
  const one = (data: object, more?: object) => ({ results: [{ ...document(data), ...more }] });
  const material = { station_types_id: none, recycle_information: none };

  test.each<[string, ResponseNormalizer<object>, object, object]>([
    ['a whole answer', normalizeGuide, { results: none }, { result: [] }],
    ['a guide', normalizeGuide, one({ accessAndCampaign: none }), { result: [{ accessAndCampaign: [] }] }],
    [
      'a station',
      normalizeStations,
      { stations: [document({ location: { coordinates: [18, 59] }, type_id: none })] },
      { result: [{ type_id: [] }] },
    ],
    [
      'a station type',
      normalizeStationTypesInit,
      one({ supported_station_information: none }),
      { result: [{ supported_station_information: [] }] },
    ],
    [
      'a package in the bag',
      normalizeRecyclingBag,
      one({ enums: {}, value: { co2: 1, scan_reward: none, recycle_reward: none } }, { material }),
      { result: [{ scanReward: [], recycleReward: [], material: { station_types_id: [], recycle_information: [] } }] },
    ],
    [
      'a package type',
      normalizePackageTypes,
      one({ supported_on_material_id: none }),
      { result: [{ supported_on_material_id: [] }] },
    ],
    [
      'a household',
      normalizeHouseholdAccounts,
      one({ type: 'HOUSEHOLD', members: none }),
      { results: [{ data: { members: [] } }] },
    ],
    [
      'a brand',
      normalizeBrands,
      one({ packageInstructions: none, package_types: none, accessAndCampaign: none }),
      { result: [{ packageTypes: [], accessAndCampaign: [] }] },
    ],
    ['a coupon', normalizeVouchers, one({ stores: none, rules: none }), { result: [{ stores: [], rules: [] }] }],
    ['a receipt', normalizeUserReceipts, one({ images: none }), { result: [{ data: { images: [], vouchers: [] } }] }],
    [
      'a survey',
      normalizeNotifications,
      one({ survey: [{ options: none }] }),
      { result: [{ survey: [{ options: [] }] }] },
    ],
    [
      'the user’s trophies',
      normalizeUserTrophies,
      { result: { trophies: none, permission_flags: none } },
      { result: { trophies: [], permission_flags: [] } },
    ],
    [
      'the app information',
      normalizeAppInfo,
      { result: { params: none, exchange_rate: none } },
      { result: { exchangeRates: {} } },
    ],
    [
      'another market',
      normalizeAppInfo,
      { result: { params: { NO: { accessAndCampaign: none }, DK: none } } },
      { result: { paramsByCountry: { NO: { accessLevels: {} }, DK: { accessLevels: {} } } } },
    ],
  ])('is empty in %s', (_case, normalize, answer, records) => {
    expect(normalize({ success: true, ...answer }, 'SE', {})).toMatchObject(records);
  });
});
