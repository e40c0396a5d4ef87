import { call, select } from 'typed-redux-saga';
import type { Station } from '#/api/records/station';
import { selectTargetPackagesListForRecycle } from '#/features/household/householdSelectors';
import {
  sortRecyclingBagItemsByMaterial as sortByMaterial,
  takesPackage,
} from '#/features/stations/sortRecyclingBagItemsByMaterial';
import { selectStationsNearUser } from '#/features/stations/stationsSelectors';
import type { TextDescriptor } from '#/i18n/messages';

type Text = string | TextDescriptor;

/** A failure with a title and an explanation, in the form that screens take rejections in. */
export const createScanError = (title: Text, text: Text) => ({
  errors: { _error: title, errorExtra: { text }, isFinal: true },
});

export function* getNearestStation() {
  const stations = yield* select(selectStationsNearUser());
  return stations[0] as Station | undefined;
}

/** Codes that a shop prints itself begin with 2 and end with a price. */
const SHOP_CODE = /^2.{12}$/;
const ITEM_LENGTH = 8;

const isCodeOf = (scanned: string) => {
  const item = SHOP_CODE.test(scanned) ? scanned.slice(0, ITEM_LENGTH) : scanned;
  return ({ code }: { code: string }) => code === scanned || code === item;
};

function* findChosenPackage(code: string) {
  const packages = yield* select(selectTargetPackagesListForRecycle());
  return packages.find(isCodeOf(code));
}

/** Whether a scanned code is that of a package chosen for the drop-off. */
export function* checkCodeExistence(code: string) {
  return Boolean(yield* call(findChosenPackage, code));
}

/** Whether the nearest station takes the package with a scanned code. */
export function* checkCodeMaterial(code: string) {
  const station = yield* call(getNearestStation);
  const chosen = yield* call(findChosenPackage, code);
  return Boolean(station?.ignoreConditions) || Boolean(chosen && takesPackage(station, chosen));
}

/** What a station takes and leaves of the packages chosen for the drop-off. */
export function* sortRecyclingBagItemsByMaterial(station?: Station) {
  const packages = yield* select(selectTargetPackagesListForRecycle());
  const recyclingBag = packages.map((item) => ({ ...item, co2: Math.round(item.co2), ...(station && { station }) }));
  return sortByMaterial({ station, recyclingBag });
}
