import type { Brand } from '#/api/records/brand';
import type { NextPossibleRedeems } from '#/api/records/nextPossibleRedeem';
import type { Picture } from '#/api/records/Picture';
import type { Voucher } from '#/api/records/voucher';
import type { RootState } from '#/app/reducers';
import { selectSelectedLanguage } from '#/core/appSettings/appSettingsSelectors';
import { actionSet } from '#/core/store/actionSet';
import type { ProductScan, ReviewField } from './ProductScan';

/*
 * What the product cards ask of features that are still to come, under the names that these will have. Their slices are
 * read where they will stand in the store, and nobody answers the actions yet. A feature that arrives takes its lines
 * from here.
 */

export type CardBrand = Brand & {
  /** It works with the service. */
  connected?: boolean;
  background_image?: Picture;
};

export type CashbackCart = { [couponId: string]: { amount: number; data: Voucher } | undefined };

export type ComingSlices = {
  brands?: { data: CardBrand[] };
  vouchers?: { data: Voucher[] };
  receipts?: { data: Voucher[]; cart: CashbackCart };
  redeems?: { nextPossibleRedeemsReceipts: NextPossibleRedeems };
};

const fromSlices =
  <Value>(read: (slices: ComingSlices) => Value) =>
  () =>
  (state: RootState) =>
    read(state as RootState & ComingSlices);

const NOTHING: never[] = [];
const NO_ENTRIES = {};

// Brands
export const selectBrands = fromSlices(({ brands }): CardBrand[] => brands?.data ?? NOTHING);

const brandBy = <Props>(idOf: (props: Props) => string | undefined) => {
  const selectAll = selectBrands();
  return () => (state: RootState, props: Props) => selectAll(state).find(({ id }) => id === idOf(props));
};

export const selectBrandInfoForScan = brandBy(({ scanData }: { scanData?: ProductScan }) => scanData?.brand_id);
export const selectBrandInfoFromGpc = brandBy(
  ({ scanData }: { scanData?: ProductScan }) => scanData?.gpcCategory?.brand_id,
);

/** What a brand says about a package. */
export type InstructionText = ContentLink & { title?: string; name?: string };

export type ContentLink = { web_button_type?: string; web_button_label?: string; web_link_for_button?: string };

const selectInstruction = (kind: 'packageInstructionId' | 'legalInstructionId') => () => {
  const selectBrand = brandBy(({ data }: { data?: ProductScan }) => data?.brand_id)();
  const selectLanguage = selectSelectedLanguage();
  return (state: RootState, props: { data?: ProductScan }) => {
    const texts = selectBrand(state, props)?.packageInstructions[props.data?.[kind] ?? ''];
    return texts?.[selectLanguage(state)?.value ?? ''] as InstructionText | undefined;
  };
};
export const selectBrandInstructions = selectInstruction('packageInstructionId');
export const selectBrandLegalInstructions = selectInstruction('legalInstructionId');

// Coupons and cashback
export const selectVouchers = fromSlices(({ vouchers }): Voucher[] => vouchers?.data ?? NOTHING);
export const selectVouchersReceipts = fromSlices(({ receipts }): Voucher[] => receipts?.data ?? NOTHING);
export const selectCart = fromSlices(({ receipts }): CashbackCart => receipts?.cart ?? NO_ENTRIES);
export const selectNextPossibleRedeemsReceipts = fromSlices(
  ({ redeems }): NextPossibleRedeems => redeems?.nextPossibleRedeemsReceipts ?? NO_ENTRIES,
);

export const { actions: ReceiptsActions } = actionSet('Receipts/', {
  cartSetAmount: (data: Voucher, amount: number) => ({ data, amount }),
  cartRemoveItem: (data: Voucher) => ({ data }),
});

// Challenges
export const selectChallengesWithUserStatus = () => (state: RootState) => state.challenges.challenges;

// Package data that users supply
export const MISSING_DATA = {
  MATERIAL: 'material',
  PACKAGE_NAME: 'package_name',
  BRAND_NAME: 'brand_name',
  PACKAGE_SIZE: 'package_size',
  IMAGE: 'image',
  PACKAGE_WRAPPER: 'package_wrapper_type',
} as const;

export const { actions: CrowdsourcedPackageActions } = actionSet('CrowdsourcedPackages/', {
  setPackageInfoMissing: (data: ReviewField[]) => ({ data }),
  setPackageData: (data: { code?: string; code_type?: string; packageId?: string }) => ({ data }),
  setActiveQuestionId: (id: string) => ({ id }),
  setIsCrowdsourcedPackagesModalVisible: (value: boolean) => ({ value }),
});

// Shopping lists
export const { actions: ShoppingListActions } = actionSet('ShoppingList/', {
  handleShoppingCartButtonPressInProductCard: (data: ProductScan) => ({ data }),
  setAddRemoveProductToast: (value: object | null) => ({ value }),
});
export const selectIsProductInShoppingList = () => () => false;
