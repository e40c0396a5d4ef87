import { isRecord } from '#/core/data/isRecord';
import { dayjs } from '#/core/dates/dayjs';
import { demoUser, friendUser, veteranUser } from '#sandbox/seed/users';
import { readSigned } from '#sandbox/signedText';
import { testClient } from '#sandbox/testClient';
import { serveSandbox } from '#test/serveSandbox';
import type { ResponseNormalizer } from '../rest/Api';
import { API_ENDPOINTS } from '../rest/endpointTable';
import { readAnswer } from '../rest/readAnswer';
import { normalizeAppInfo } from './appInfo';
import { coerceTypes } from './coerceTypes';
import { normalizeBrands } from './brand';
import { normalizeFAQ } from './faq';
import { normalizeHistory } from './historyEntry';
import { normalizeHousehold } from './household';
import { item } from './normalizer';
import { normalizeNotifications } from './newsItem';
import { normalizeRedeems } from './redeem';
import { normalizeRecyclingBag } from './scan';
import { normalizeListInvitation } from './shoppingList';
import { normalizeStations } from './station';
import { normalizeUser } from './user';
import { normalizeVouchers } from './voucher';

const document = (data: object) => ({ _id: 17, data, meta: { timestamp: {} } });

test.each<[string, ResponseNormalizer<object>, object, object]>([
  ['a phone number', normalizeUser, { result: { phone: 46701234567 } }, { result: { phone: '46701234567' } }],
  ['a birthday', normalizeUser, { result: { date_of_birth: 642988800000 } }, { result: { dateOfBirth: '05-18-1990' } }],
  [
    'no birthday',
    normalizeUser,
    { result: { date_of_birth: '0000-00-00 00:00:00' } },
    { result: { dateOfBirth: null, date_of_birth: null } },
  ],
  [
    'a coupon’s code',
    normalizeRedeems,
    { results: [document({ coupon: { interleavedCode: 123456 } })] },
    { result: [{ id: 17, interleavedCode: '123456' }] },
  ],
  [
    'what a package saves',
    normalizeRecyclingBag,
    { results: [document({ enums: {}, value: { cash: '0.5', points: 'none', co2: '0.0513' } })] },
    { result: [{ cash: 0.5, points: undefined, co2: 0.0513, value: { co2: 0.0513 } }] },
  ],
  [
    'a station’s place and reach',
    normalizeStations,
    {
      stations: [
        document({ location: { coordinates: ['18.06', '59.33'] }, scan_distance: '0' }),
        document({ location: { coordinates: [] } }),
      ],
    },
    { result: [{ longitude: 18.06, latitude: 59.33, scanDistance: 0, geometry: { coordinates: [18.06, 59.33] } }] },
  ],
  [
    'a switch',
    normalizeAppInfo,
    { result: { params: { SE: { disable_server: 'false' } } } },
    { result: { params: { disable_server: false } } },
  ],
  [
    'everybody’s figures',
    item(),
    {
      result: {
        recycled_packages_total: { global: '12' },
        recycled_packages_month: { global: [{ date: '2027-03', value: '7' }] },
        recycled_packages_name_month: { global: [{ data: { name: 7, image: { source: '/7.png' } } }] },
        recycled_packages_brand_month: { global: [{ brand: '365' }] },
      },
    },
    {
      result: {
        recycled_packages_total: { global: 12 },
        recycled_packages_month: { global: [{ date: '2027-03', value: 7 }] },
        recycled_packages_name_month: { global: [{ data: { name: '7', image: { source: '/7.png' } } }] },
        recycled_packages_brand_month: { global: [{ brand: '365' }] },
      },
    },
  ],
  [
    'an id, and an answer to choose',
    normalizeNotifications,
    {
      results: [document({ brand_id: 5, survey: [{ options: [{ title: 1, value: 'true' }], inputDefault: 'true' }] })],
    },
    { result: [{ id: 17, brandId: 5, survey: [{ options: [{ value: 'true' }], inputDefault: 'true' }] }] },
  ],
  [
    'a question that isn’t among the first',
    normalizeFAQ,
    { results: [document({ top_question: 'false', order: '1', faq_category: { _id: 1, data: { order: '1' } } })] },
    { result: { categories: [{ items: [{ order: 1 }] }], topQuestions: [] } },
  ],
  [
    'a bag’s colour',
    normalizeHousehold,
    { result: { data: { color: 'red' } } },
    { result: { data: { color: '#D9F2E6' } } },
  ],
  ['a bare invitation', normalizeListInvitation, { result: { _id: 'list' } }, { result: { data: { name: '' } } }],
  [
    'what a coupon costs',
    normalizeVouchers,
    { results: [document({ title: 7, price: { points: '90', cash: '10 kr' }, user_limit: null })] },
    { result: [{ title: '7', price: { points: 90, cash: 10 }, userLimit: null }] },
  ],
  ['a friend called “true”', normalizeHistory, { results: [{ from: 'true' }] }, { result: [{ from: 'true' }] }],
  [
    'a limit that was left empty',
    normalizeVouchers,
    { results: [document({ user_limit: '', user_limit_per_interval: '0' })] },
    { result: [{ userLimit: undefined, userLimitPerInterval: 0 }] },
  ],
  [
    'a gift to charity in words',
    normalizeBrands,
    {
      results: [document({ package_types: ['10 öre', '0 kr', 'false'].map((charity_reward) => ({ charity_reward })) })],
    },
    { result: [{ packageTypes: ['10 öre', 0, false].map((charity_reward) => ({ charity_reward })) }] },
  ],
  [
    'no picture',
    normalizeVouchers,
    { results: [document({ image: [], image_main: [], stores: [] })] },
    { result: [{ image: undefined, imageMain: undefined, stores: [] }] },
  ],
  [
    'who has scanned a package',
    normalizeRecyclingBag,
    { results: [{ ...document({ enums: {}, value: {} }), meta: { owner: 1001, timestamp: {} } }] },
    { result: [{ addedPerson: '1001' }] },
  ],
])('%s is what the app takes it for, however the service writes it', (_case, normalize, answer, records) => {
  const { body } = readAnswer({ status: 200, text: JSON.stringify({ success: true, ...answer }) }, (document) =>
    normalize(document, 'SE', {}),
  );
  expect(body).toMatchObject(records);
});

test('a “no” that is written as a text is a failure', () => {
  const text = JSON.stringify({ success: 'false', error: 'Not now.' });
  expect(() => readAnswer({ status: 200, text }, (document) => document)).toThrow('Not now.');
});

const sandbox = serveSandbox();

/** The foreign service has no pictures, settings are read one by one, and a survey's answers go back as they came. */
const READ_APART = /^(image|[A-Z]+_[A-Z_]+|options)$/;

/** The figures, codes and flags, each with its name. Ids may be either. */
function fieldsOf(value: unknown, name = ''): string[] {
  if (READ_APART.test(name)) return [];
  if (isRecord(value)) return Object.entries(value).flatMap(([name, field]) => fieldsOf(field, name));
  if (Array.isArray(value)) return value.flatMap((entry) => fieldsOf(entry, name));
  const isTold = typeof value === 'number' || typeof value === 'boolean' || /^\d+$/.test(String(value));
  return isTold && !/id$|^owner$/i.test(name) ? [`${name}: ${JSON.stringify(value)}`] : [];
}

/** The sandbox has nothing there. */
const EMPTY = ['/tokens/renew', '/users/essentials', '/faqs', '/helpSliders', '/statistics/personal'];
const PATHS = Object.values(API_ENDPOINTS)
  .filter(({ method, path, needsKey }) => method === 'get' && !needsKey && !path.includes(':'))
  .map(({ path }) => path)
  .concat(`/statistics/global?dateYYYYMM=${dayjs().format('YYYYMM')}`);

test('every field that the service sends has a name by which it is read', async () => {
  // Each of them has lists that the others lack.
  const clients = [demoUser, friendUser, veteranUser].map((user) => ({ user, ...testClient(sandbox) }));
  for (const { user, signIn } of clients) await signIn(user.email, user.password);
  sandbox.steer.fillBag({ email: demoUser.email });
  const readAll = async () => {
    const records: Record<string, unknown[]> = {};
    for (const path of PATHS) {
      const answers = await Promise.all(clients.map(({ get }) => get(path)));
      records[path] = answers.flatMap(
        ({ body }) => body.results ?? body.stations ?? readSigned(String(body.result)) ?? body.result ?? [],
      );
    }
    return records;
  };
  const own = await readAll();
  expect(PATHS.filter((path) => !JSON.stringify(own[path]).includes(':'))).toEqual(EMPTY);
  expect(coerceTypes(structuredClone(own))).toEqual(own);
  sandbox.steer.setServiceMode({ mode: 'foreign' });
  const foreign = coerceTypes(await readAll());
  const unknownIn = (path: string) => {
    const known = new Set(fieldsOf(foreign[path]));
    return [...new Set(fieldsOf(own[path]))].filter((field) => !known.has(field));
  };
  expect(PATHS.flatMap((path) => unknownIn(path).map((field) => `${path} ${field}`))).toEqual([]);
});
