import { changedResult, reduceFrom, stateAfter } from '#test/stateAfter';
import type { Brand } from '#/api/records/brand';
import type { Voucher } from '#/api/records/voucher';
import { selectSelectedLanguage } from '#/core/appSettings/appSettingsSelectors';
import { VouchersActions } from '#/features/coupons/vouchersSlice';
import {
  selectBrandInfoFromGpc,
  selectBrandInstructions,
  selectBrandsForPartner,
  selectBrandsForRecyclable,
} from './brandsSelectors';
import { BrandsActions } from './brandsSlice';
import { selectPartnerBrands } from './partnerSelectors';

const language = selectSelectedLanguage()(stateAfter())!.value;
const flags = { showOnPartner: true, showOnRecyclable: true };
const brands = [
  {
    id: 'open',
    ...flags,
    packageInstructions: { fold: { [language]: { title: 'Fold it' } }, rinse: { xx: { title: 'Xx' } } },
  },
  { id: 'some', ...flags, accessAndCampaign: [{ type: 'user_id_ends_with', extra: { user_id: ['3', '7'] } }] },
  { id: 'unlisted', packageInstructions: {} },
] as unknown as Brand[];
const filled = stateAfter(BrandsActions.getBrandsSuccess(changedResult(brands)));

test.each([
  [237, ['open', 'some']],
  [235, ['open']],
])('user %d sees the partners %j, and every recyclable brand', (id, partners) => {
  const state = { ...filled, user: { ...filled.user, id } } as typeof filled;
  expect(selectBrandsForPartner()(state).map((brand) => brand.id)).toEqual(partners);
  expect(selectBrandsForRecyclable()(state)).toHaveLength(2);
});

test('a partner offers only the coupons that the user may see', () => {
  const now = new Date();
  const coupon = { brand_id: 'open', redeemStartDate: now, redeemEndDate: now };
  const rule = { type: 'user_id_ends_with', extra: { user_id: ['7'] } };
  const vouchers = [
    { ...coupon, id: 'all' },
    { ...coupon, id: 'some', accessAndCampaign: [rule] },
  ] as Voucher[];
  const brand = { id: 'open', ...flags, packageTypes: [] } as unknown as Brand;
  const state = stateAfter(
    BrandsActions.getBrandsSuccess(changedResult([brand])),
    VouchersActions.getVouchersSuccess(changedResult(vouchers)),
  );
  const offers = (id: number) =>
    selectPartnerBrands()({ ...state, user: { ...state.user, id } })[0]!.brandVouchers.map((voucher) => voucher.id);
  expect([offers(237), offers(235)]).toEqual([['all', 'some'], ['all']]);
});

test('one selector follows a card from product to product, and takes no other language', () => {
  const select = selectBrandInstructions();
  const read = (brand_id: string, packageInstructionId: string) =>
    select(filled, { data: { brand_id, packageInstructionId } });
  expect(read('open', 'fold')).toEqual({ title: 'Fold it' });
  expect([read('unlisted', 'fold'), read('open', 'rinse'), select(filled, {})]).toEqual([null, null, null]);
  expect(selectBrandInfoFromGpc()(filled, { scanData: { brand_id: 'open' } })).toBeNull();
});

test('an answer without a result keeps the list, and no answer leaves an etag', () => {
  const state = reduceFrom(filled, BrandsActions.getBrands(), BrandsActions.getBrandsSuccess(changedResult(undefined)));
  expect(state.brands).toMatchObject({ data: brands, inProgress: false, etag: null });
});
