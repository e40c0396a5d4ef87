import type { CommunityImpact } from '#/api/records/impact';
import { optionalList, orNull } from '#/api/records/lists';
import { dayjs } from '#/core/dates/dayjs';
import { serviceTime } from '#/core/time/serviceClock';
import type { CurrentImpact } from './impactSlice';

const SHOWN = 5;

/** Nothing for an answer that lacks one of its groups. */
export function toCurrentImpact({ statistics, updatedDate }: CommunityImpact): CurrentImpact | undefined {
  const {
    recycled_packages_total: total,
    recycled_packages_month: byMonth,
    recycled_material_weight: materials,
    recycled_packages_name_month: products,
    recycled_packages_brand_month: brands,
    packages_in_system: known,
  } = statistics ?? {};
  if (!total || !byMonth || !materials || !products || !brands || !known) return undefined;

  const months = optionalList(byMonth.global);
  const thisMonth = dayjs(serviceTime()).format('YYYY-MM');
  return {
    dateUpdate: updatedDate,
    recycledPackagesTotal: total.global || null,
    recycledPackagesThisMonth: months?.find(({ date }) => date === thisMonth)?.value || null,
    recycledPackages: months?.slice(1).slice(-SHOWN) ?? null,
    recycledMaterial: optionalList(materials.global)?.map((entry) => ({
      ...entry,
      value: orNull(entry, 'value'),
      valueAvg: orNull(entry, 'valueAvg'),
      material: entry.data?.name,
      image: entry.data?.image?.source,
    })),
    topProducts: optionalList(products.global)?.slice(0, SHOWN) ?? null,
    topBrands: optionalList(brands.global)?.slice(0, SHOWN) ?? null,
    packagesInOurSystem:
      optionalList(known.global ?? known.SE)?.map(({ date, total = 0, user_packages_acc = 0 }) => ({
        date,
        total,
        user_packages_acc,
      })) ?? null,
  };
}
