import { normalizeScan } from './directScan';
import { normalizeConfirmPreScans } from './recycledScan';
import {
  normalizeDemoScan,
  normalizePreScan,
  normalizePreScanMulti,
  normalizePreScans,
  normalizeRecyclingBag,
} from './scan';

const timestamp = { createdAt: '2024-05-01T08:00:00.000Z', updatedAt: '2024-05-02T08:00:00.000Z' };
const point = { type: 'Point', coordinates: [18.06, 59.34] };
const scanReward = [{ data: { xp: 2 } }];
const recycleReward = [{ data: { points: 5 } }];

const value = {
  cash: 1,
  points: 5,
  co2: 7.5,
  xp: 2,
  connected_points: 0,
  scan_reward: scanReward,
  recycle_reward: recycleReward,
};

/** Everything that the service tells of a package. */
const document = {
  _id: 's1',
  data: {
    enums: {
      code: '7310',
      code_id: 'c1',
      code_type: 'ean13',
      type_id: 'glass',
      station_id: 'st1',
      name: 'Green pesto',
      image: '/pesto.png',
      location: point,
      overLimit: false,
      unknownPackage: false,
      allowToChange: false,
      group_id: 'inner',
      recycle_bag_type: 'HOUSEHOLD',
      company_name: 'Tuvan AB',
      brand_name: 'Tuvan',
      gpcCategory: { brick: 'sauces' },
      other: 1,
    },
    value,
  },
  meta: { owner: '1001', timestamp },
  material: { _id: 'glass', station_types_id: ['glass'], recycle_information: [] },
  bonusesProductsInfo: { level: 1 },
  weight: 120,
  brand_id: 'tuvan',
  company_id: 'tuvan-ab',
  packageInstructionId: 'i1',
  legalInstructionId: 'i2',
  package_id: 'p1',
};

const inBag = {
  id: 's1',
  code: '7310',
  codeId: 'c1',
  typeId: 'glass',
  stationId: 'st1',
  name: 'Green pesto',
  image: '/pesto.png',
  location: point,
  overLimit: false,
  unknownPackage: false,
  recycle_bag_type: 'HOUSEHOLD',
  cash: 1,
  points: 5,
  xp: 2,
  co2: 8,
  scanReward,
  recycleReward,
  value,
  addedPerson: '1001',
  createdAt: new Date(timestamp.createdAt),
  preScan: true,
  station: {},
  material: document.material,
  bonusesProductsInfo: document.bonusesProductsInfo,
  weight: 120,
  brand_id: 'tuvan',
  company_id: 'tuvan-ab',
  packageInstructionId: 'i1',
  legalInstructionId: 'i2',
  package_id: 'p1',
};

const trigger = {
  _id: 's2',
  station_id: 'st1',
  action_status: 'TRIGGER_CHALLENGE',
  is_connect_to_challenge: true,
  challenge_id: 'ch1',
};
const triggered = {
  id: 's2',
  stationId: 'st1',
  action_status: 'TRIGGER_CHALLENGE',
  is_connect_to_challenge: true,
  challenge_id: 'ch1',
  preScan: true,
};

const one = (result: object) => ({ success: true, result, meta: {}, serverDateTime: 'now' });
const list = (...results: object[]) => ({ success: true, results, meta: {}, serverDateTime: 'now' });

// A name inside the document gives way to the same name on its top.
test.each([
  ['a scan', normalizePreScan, one(document), { ...inBag, group_id: 'inner' }],
  ['a scan for a household', normalizePreScan, one({ ...document, group_id: 'h1' }), { ...inBag, group_id: 'h1' }],
  ['a demo scan', normalizeDemoScan, one(document), { ...inBag, group_id: 'inner' }],
  [
    'several codes',
    normalizePreScanMulti,
    list(document, { ...document, station: null }),
    [
      { ...inBag, group_id: 'inner', code_type: 'ean13' },
      { ...inBag, group_id: 'inner', code_type: 'ean13', station: null },
    ],
  ],
  ['no codes', normalizePreScanMulti, list(), []],
  [
    'the bag',
    normalizeRecyclingBag,
    list({ ...document, action_status: 'DONE', allowToChange: true }, { ...document, group_id: 'h1' }),
    [
      {
        ...inBag,
        brandName: 'Tuvan',
        companyName: 'Tuvan AB',
        gpcCategory: { brick: 'sauces' },
        allowToChange: true,
        action_status: 'DONE',
      },
      {
        ...inBag,
        brandName: 'Tuvan',
        companyName: 'Tuvan AB',
        gpcCategory: { brick: 'sauces' },
        allowToChange: false,
        group_id: 'h1',
      },
    ],
  ],
  ['a scan that starts a challenge', normalizePreScan, one(trigger), triggered],
  ['several codes, of which the first starts a challenge', normalizePreScanMulti, list(trigger, document), [triggered]],
  ['scans of both kinds', normalizePreScans, list(trigger, document), [triggered, { ...inBag, group_id: 'inner' }]],
  [
    'a drop-off',
    normalizeConfirmPreScans,
    list({
      _id: 's1',
      meta: document.meta,
      data: {
        enums: {
          code_id: 'c1',
          type_id: 'glass',
          station_id: 'st1',
          name: 'Green pesto',
          location: point,
          original_location: point,
          receipt_id: 'r1',
          code: 'dropped',
        },
        value,
      },
      station: { id: 'st1' },
      weight: 120,
    }),
    [
      {
        id: 's1',
        codeId: 'c1',
        typeId: 'glass',
        stationId: 'st1',
        name: 'Green pesto',
        location: point,
        original_location: point,
        receiptId: 'r1',
        createdAt: new Date(timestamp.createdAt),
        preScan: false,
        station: { id: 'st1' },
        weight: 120,
      },
    ],
  ],
  [
    'a scan at a station',
    normalizeScan,
    one({ ...document, value: { cash: 2, points: 3, co2: 0.4 }, image: '/top.png', overLimit: true }),
    {
      id: 's1',
      codeId: 'c1',
      typeId: 'glass',
      stationId: 'st1',
      name: 'Green pesto',
      image: '/top.png',
      location: point,
      overLimit: true,
      cash: 2,
      points: 3,
      co2: 0.4,
      createdAt: new Date(timestamp.createdAt),
      updatedAt: new Date(timestamp.updatedAt),
      station: {},
      material: document.material,
      bonusesProductsInfo: document.bonusesProductsInfo,
      weight: 120,
      brand_id: 'tuvan',
      company_id: 'tuvan-ab',
      packageInstructionId: 'i1',
      legalInstructionId: 'i2',
      package_id: 'p1',
    },
  ],
])('%s', (_name, normalize, answer, result) => {
  expect(normalize(answer, 'SE', {})).toEqual({ success: true, result });
});
