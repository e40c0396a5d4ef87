import type { DropOff } from './recycling';
import { categoryOf, dropOffReward, SCAN_REWARD, type Scan } from './scan';
import { brands } from './seed/brands';
import { materials } from './seed/materials';
import type { Amounts } from './seed/packages';

const rewardList = (reward: Amounts) => [{ data: { ...reward, connected_points: 0, country_code: [] } }];

const valueOf = (scan: Scan) => ({
  ...dropOffReward(scan),
  co2: scan.product?.co2 ?? 0,
  connected_points: 0,
  weight: scan.product?.weight ?? 0,
  scan_reward: rewardList(SCAN_REWARD),
  recycle_reward: rewardList(dropOffReward(scan)),
});

/** What the app may ask a user about a package that the service doesn't know. */
const OPEN_QUESTIONS = ['package_name', 'brand_name', 'material', 'package_size', 'image'].map((id) => ({
  id,
  active: true,
  status: 'NO_REVIEW',
}));

/** Facts of the package itself, by the names that both documents and refusals use. */
export const scannedProduct = (scan: Scan) => ({
  code: scan.code,
  name: scan.product?.name ?? scan.told?.package_name ?? '-',
  image: scan.product?.image ?? scan.told?.image ?? '',
  brand_id: scan.product?.brand ?? '',
  material: materials[scan.material],
  value: valueOf(scan),
});

/** A package in the bag, or one that is only looked up. */
export function scanDocument(scan: Scan) {
  const { product, overLimit, groupId } = scan;
  const { code, name, image, brand_id, material, value } = scannedProduct(scan);
  const gpcCategory = categoryOf(scan);
  const brandName = brands.find(({ id }) => id === brand_id)?.name ?? scan.told?.brand_name;
  const isUnknown = !product;
  return {
    _id: scan.id,
    data: {
      enums: {
        code,
        code_id: code,
        code_type: scan.codeType,
        type_id: material._id,
        station_id: '',
        name,
        image,
        location: scan.location,
        overLimit,
        unknownPackage: isUnknown,
        allowToChange: isUnknown,
        brand_name: brandName,
        company_name: brandName,
        gpcCategory,
        group_id: groupId,
        recycle_bag_type: groupId ? 'HOUSEHOLD' : 'PRIVATE',
      },
      value,
    },
    meta: { owner: String(scan.owner), timestamp: { createdAt: scan.createdAt, updatedAt: scan.createdAt } },
    material,
    value,
    weight: product?.weight ?? 0,
    brand_id,
    company_id: brand_id,
    package_id: code,
    group_id: groupId,
    gpcCategory,
    allowToChange: isUnknown,
    packageReviewFields: isUnknown ? OPEN_QUESTIONS.filter(({ id }) => !scan.told?.[id]) : [],
    overLimitError: overLimit ? { title: 'You have scanned this package today' } : undefined,
  };
}

/** The packages of one drop-off, each with the station that took it. */
export const dropOffDocuments = ({ scans, station, receiptId }: DropOff) =>
  scans.map((scan) => {
    const { _id, meta, data } = scanDocument(scan);
    const { code_id, type_id, name, location } = data.enums;
    const { data: at, meta: of } = station;
    return {
      _id,
      meta,
      data: {
        enums: {
          code_id,
          type_id,
          name,
          location: at.location,
          original_location: location,
          station_id: station._id,
          receipt_id: receiptId,
        },
      },
      station: {
        id: station._id,
        name: at.name,
        address: at.address,
        owner: of.owner,
        status: at.status,
        isPublic: at.public,
        kind_of_recycling: at.kind_of_recycling,
      },
    };
  });
