import { fireEvent, screen } from '@testing-library/react-native';
import type { ScanRecord } from '#/api/records/scan';
import { AppInfoActions } from '#/core/appInfo/appInfoSlice';
import { privateRecyclingBag } from '#/core/appSettings/privateRecyclingBag';
import { getInitialState } from '#/core/user/UserState';
import { makeStore } from '#test/makeStore';
import { renderIn } from '#test/renderIn';
import { RecyclingBagList } from './RecyclingBagList';

jest.mock('@shopify/flash-list', () => ({ FlashList: jest.requireActual('react-native').FlatList }));

const access = { id: 'access', type: 'access' };
const start = { accessLevels: { SHOW_CASH: access, SHOW_POINTS: access }, exchangeRates: { SEK: 1.999 } };

const pack = (id: string, more: Partial<ScanRecord> = {}) =>
  ({ id, image: '', name: id, addedPerson: '12', createdAt: new Date(2026, 1, 3, 12), ...more }) as ScanRecord;

const household = {
  ...privateRecyclingBag(),
  id: 'home',
  type: 'HOUSEHOLD',
  data: { data: { members: [{ accountId: 12, fullname: 'Anna' }] } },
};

function show(data: ScanRecord[], props: Partial<Parameters<typeof RecyclingBagList>[0]> = {}) {
  const store = makeStore({ preloadedState: { user: getInitialState({ currency: 'SEK' }) } });
  store.dispatch(AppInfoActions.setAppInfo(start as never, null));
  renderIn(
    store,
    <RecyclingBagList data={data} dateField="createdAt" selectedRecyclingBag={privateRecyclingBag()} {...props} />,
  );
  return store;
}

const texts = () => screen.getAllByText(/./).map(({ props }) => props.children);

test('a day has one heading for each run of its packages, by the local clock', () => {
  const [late, early, after] = [new Date(2026, 1, 3, 23, 30), new Date(2026, 1, 4, 0, 30), new Date(2026, 1, 4, 9)];
  const days = [late, early, after, late].map((createdAt, index) => pack(`${index}`, { createdAt }));
  show(days);
  expect(screen.getAllByRole('heading').map(({ props }) => props.children)).toEqual([
    'February 3, 2026',
    'February 4, 2026',
    'February 3, 2026',
  ]);
});

test.each([
  ['all that the market shows', { recycleReward: [{ data: { cash: 1, points: 1, xp: 5 } }] }, '1.99~SEK, 1~Coin, 5~XP'],
  ['coins with those of partners', { recycleReward: [{ data: { points: 1, connected_points: 1 } }] }, '2~Coins'],
  ['nothing for no reward', { recycleReward: [] }, '0p'],
  ['nothing for no record', {}, '0p'],
])('a package tells its value: %s', (_, more, value) => {
  show([pack('Can', more)]);
  expect(texts()).toContain(value.replaceAll('~', '\u00A0')); // a number stays on its unit's line
});

test('a package tells what is known of it, and who put it into a shared bag', () => {
  const known = pack('Can', {
    material: { _id: 'm', name: 'Metal', station_types_id: [], recycle_information: [] },
    co2: 12,
  });
  const unknown = pack('', { id: 'b', name: '-', code: '4001234567890', addedPerson: '13' });
  show([known, unknown], { selectedRecyclingBag: household });
  expect(texts().slice(1)).toEqual([
    'Anna',
    'Can',
    'Metal · ~12g CO2',
    '0p',
    '4001234567890',
    'Read on pack · No data',
    '0p',
  ]);
});

test('a package that the user may be too young for is not named, to a screen reader neither', () => {
  show([pack('Cider', { gpcCategory: { age_restriction: 18 } })]);
  expect(texts()).toContain('Age-restricted content');
  expect(texts()).not.toContain('Cider');
});

test('a press opens the product card; the mark on a package beyond the limit explains it', () => {
  const can = pack('Can', { overLimit: true });
  const store = show([can]);
  fireEvent.press(screen.getByText('Can'));
  fireEvent.press(screen.getByRole('button', { name: 'Learn more' }));
  const { appSettings, scanner2 } = store.getState();
  expect(scanner2.scanDetails).toEqual(can);
  expect(appSettings.isOverlimitInfoModal).toBe(true);
});

test('packages can be removed one at a time', () => {
  const onRemovePress = jest.fn();
  const data = [pack('Can'), pack('Jar')];
  const removal = { removeEnabled: true, onRemovePress };
  show(data, removal);
  fireEvent.press(screen.getAllByRole('button', { name: /^Remove / })[1]!);
  expect(onRemovePress).toHaveBeenCalledWith(data[1], 1, data);

  screen.unmount();
  show(data, { ...removal, removeInProgress: true });
  for (const button of screen.getAllByRole('button', { name: /^Remove / })) fireEvent.press(button);
  expect(onRemovePress).toHaveBeenCalledTimes(1);
});
