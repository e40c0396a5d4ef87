import { DEVICE_TYPES } from '#/core/limits';

export const BOTTOM_TABS_TYPES = { REGULAR: 'regular', ROUNDED: 'rounded', PROFILE: 'profile' } as const;

export type BottomTabType = (typeof BOTTOM_TABS_TYPES)[keyof typeof BOTTOM_TABS_TYPES];

/** What screens may reckon with. The bar itself is as high as its tabs. */
export const BOTTOM_TAB_BAR_HEIGHTS = {
  [DEVICE_TYPES.ANDROID]: 60,
  [DEVICE_TYPES.IPHONE]: 60,
  [DEVICE_TYPES.IPHONE_MONOBROW]: 60,
};
