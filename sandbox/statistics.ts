import { DAY } from './days';
import { balanceOf, type HistoryEntry } from './ledger';
import { materials } from './seed/materials';
import type { Package } from './seed/packages';
import type { User } from './seed/users';
import type { SandboxState } from './state';

/** The community's figures go back this many months. */
const MONTHS = 6;

const YEAR = 365 * DAY;

/** "YYYY-MM", in this machine's time zone. */
const monthOf = (date: Date) => `${date.getFullYear()}-${String(date.getMonth() + 1).padStart(2, '0')}`;

const named = (name: string, source: string) => ({ name, image: { source } });

const sum = (amounts: number[]) => amounts.reduce((total, amount) => total + amount, 0);

/** The most frequent first. */
function ranked<Item>(items: (Item | undefined)[]): Item[] {
  const counts = new Map<Item, number>();
  for (const item of items) if (item) counts.set(item, (counts.get(item) ?? 0) + 1);
  return [...counts].sort(([, one], [, other]) => other - one).map(([item]) => item);
}

const settled = ({ history }: SandboxState, ...types: string[]) =>
  history.filter(({ type, status }) => status === 'SUCCESS' && types.includes(type));

/** Packages that the service doesn't know are left out. */
const productsOf = ({ packages }: SandboxState, dropOffs: HistoryEntry[]) =>
  dropOffs.flatMap(({ scan_code }) => packages.find(({ code }) => code === scan_code) ?? []);

const brandsOf = ({ brands }: SandboxState, products: Package[]) =>
  ranked(products.map(({ brand }) => brands.find(({ id }) => id === brand)));

const materialOf = ({ material }: Package) => (material === 'unknown' ? undefined : materials[material]);

/** What all users have dropped off in a month, which counts from 1, and in those before it. */
export function communityStatistics(state: SandboxState, year: number, month: number) {
  const months = Array.from({ length: MONTHS }, (_, index) => monthOf(new Date(year, month - MONTHS + index)));
  const dropOffs = settled(state, 'scans');
  const during = (...some: string[]) => dropOffs.filter(({ date }) => some.includes(monthOf(new Date(date))));
  const latest = productsOf(state, during(...months.slice(-1)));
  const all = productsOf(state, during(...months));
  const contributions = settled(state, 'approve_package');

  const weights = ranked(all.map(materialOf)).map((material) => {
    const weigh = (products: Package[]) =>
      sum(products.filter((product) => materialOf(product) === material).map(({ weight }) => weight));
    return { value: weigh(latest), valueAvg: weigh(all) / MONTHS, data: named(material.name, material.image) };
  });

  return {
    recycled_packages_total: { global: dropOffs.length },
    recycled_packages_month: { global: months.map((date) => ({ date, value: during(date).length })) },
    recycled_material_weight: { global: weights.sort((one, other) => other.value - one.value) },
    recycled_packages_name_month: {
      global: ranked(latest).map(({ name, image, brand }) => ({ data: named(name, image), brand })),
    },
    recycled_packages_brand_month: {
      global: brandsOf(state, latest).map(({ id, name, logo }) => ({
        data: named(name, logo),
        brand: name,
        brand_id: id,
      })),
    },
    packages_in_system: {
      global: months.slice(1).map((date) => {
        const added = contributions.filter((entry) => monthOf(new Date(entry.date)) <= date).length;
        return { date, total: state.packages.length + added, user_packages_acc: added };
      }),
    },
  };
}

/** What a user has dropped off most in the last twelve months, and all that they have given away. */
export function personalStatistics(state: SandboxState, user: User) {
  const own = (...types: string[]) => settled(state, ...types).filter(({ owner }) => owner === user.id);
  const dropOffs = own('scans').filter(({ date }) => Date.now() - Date.parse(date) < YEAR);
  const products = productsOf(state, dropOffs);
  const [brand] = brandsOf(state, products);
  const [product] = ranked(products);
  const [material] = ranked(products.map(materialOf));
  const [favourite] = ranked(own('donations', 'donation_campaign').map(({ to }) => to));
  const charity = state.charities.find(({ name }) => name === favourite);
  const { donations, donated_coins } = balanceOf(state, user);

  return {
    has_data: products.length > 0,
    top_recycled_brand: brand && { id: brand.id, ...named(brand.name, brand.logo) },
    top_recycled_product: product && named(product.name, product.image),
    top_recycled_material: material && named(material.name, material.image),
    top_recycled_day: ranked(
      dropOffs.map(({ date }) => new Date(date).toLocaleDateString('en', { weekday: 'long' })),
    )[0],
    top_category_name: ranked(products.map(({ category = 'Food' }) => category))[0],
    charity: { cash: donations, points: donated_coins, name: charity?.name, image: charity?.picture },
  };
}
