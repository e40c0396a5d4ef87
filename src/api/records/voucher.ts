import { entityRules, type ServedRules } from './entityRules';
import { orNull, withLists, type Served } from './lists';
import { byOrder, listOf, type RecordOf, type ServerDocument } from './normalizer';
import type { Picture } from './Picture';
import { toDate } from './serverTime';

type Price = { points?: number; cash?: number };

/** Fields that keep the service's names. */
type VoucherFields = {
  order: number;
  title: string;
  description?: string;
  image?: string;
  brand_id?: string;
  /** The brand that it advertises, where it has none of its own. */
  targetBrandId?: string;
  price?: Price;
  /** What the user gets back. */
  cashback?: Price;
  /** How many there are. */
  limit?: number;
  active?: boolean;
  type_interval?: string;
  hide_end_date?: boolean;
  stores: string[];
  rules: string[];
  url?: string;
  deep_link?: string;
};

/** What the service hands out for a shared coupon. */
export type ShareLink = { url?: string; voucher_id?: string };

type VoucherDocument = ServerDocument<
  Served<VoucherFields, 'title' | 'stores' | 'rules'> & {
    image_main?: Picture;
    product_image_1?: Picture;
    product_image_2?: Picture;
    coupon_method?: string;
    coupon_id?: number;
    user_limit?: number;
    user_redeem_interval?: number;
    user_limit_per_interval?: number;
    redeem_start_date?: string;
    redeem_end_date?: string;
    show_barcode?: boolean;
    show_space_between_symbols?: boolean;
    show_share?: boolean;
    url_title?: string;
    text_after_redeem?: string;
    notification_info?: { value?: string } | null;
    coupon_url_button_title?: string;
    coupon_url?: string;
    accessAndCampaign?: ServedRules;
  }
>;

function toVoucher({ _id, data, meta: { timestamp } }: VoucherDocument) {
  const {
    title,
    image_main,
    product_image_1,
    product_image_2,
    coupon_method,
    coupon_id,
    user_limit: _limit,
    user_redeem_interval: _interval,
    user_limit_per_interval: _limitPerInterval,
    redeem_start_date,
    redeem_end_date,
    show_barcode,
    show_space_between_symbols,
    show_share,
    url_title,
    text_after_redeem,
    notification_info,
    coupon_url_button_title,
    coupon_url,
    accessAndCampaign,
    ...rest
  } = data;
  return {
    id: _id,
    title: title ?? '',
    imageMain: image_main,
    productImage1: product_image_1,
    productImage2: product_image_2,
    /** How it is used: "receipt" for cashback, "money" for a money voucher, "url", "kupong". */
    couponMethod: coupon_method,
    /** Its number at the coupon provider. */
    couponId: coupon_id,
    /** Null is a limit too. */
    userLimit: orNull(data, 'user_limit'),
    userRedeemInterval: orNull(data, 'user_redeem_interval'),
    userLimitPerInterval: orNull(data, 'user_limit_per_interval'),
    redeemStartDate: toDate(redeem_start_date),
    redeemEndDate: toDate(redeem_end_date),
    showBarcode: show_barcode,
    showSpaceBetweenSymbols: show_space_between_symbols,
    showShare: show_share,
    urlTitle: url_title,
    textAfterRedeem: text_after_redeem,
    notificationInfo: notification_info?.value,
    couponButtonTitle: coupon_url_button_title,
    couponButtonUrl: coupon_url,
    accessAndCampaign: entityRules(accessAndCampaign),
    createdAt: timestamp.createdAt,
    updatedAt: timestamp.updatedAt,
    ...withLists(rest, 'stores', 'rules'),
  };
}

/** A coupon, a cashback coupon or a money voucher. */
export type Voucher = RecordOf<typeof toVoucher>;

export const normalizeVouchers = listOf(toVoucher, byOrder);
