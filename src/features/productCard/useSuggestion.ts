import type { GpcCategory } from '#/api/records/scan';
import type { Voucher } from '#/api/records/voucher';
import { couponOpenSource, VOUCHER_SCREEN_MODES } from '#/core/constants';
import { navigateAnotherStackWithParams } from '#/core/navigation/navigationService';
import { BALANCE, JOURNEY_STACK, SCANNER, TROPHY_DETAILS, VOUCHER } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { selectActiveLottery } from '#/features/challenges/lotteriesSelectors';
import type { LotteryRecord } from '#/features/challenges/lotteriesSlice';
import messages, { useText } from '#/i18n/messages';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { colors } from '#/ui/theme/theme';
import {
  selectChallengesAndLotteries,
  selectNextPossibleRedeemsReceipts,
  selectVouchers,
  selectVouchersReceipts,
} from './comingFeatures';
import { TYPES } from './intentTypes';
import { useTrophiesList } from './useTrophiesList';

/** What a card needs to present a reward, and what a press on it does. */
type Suggestion = {
  title: string;
  desc?: string;
  image?: string;
  leftColor: string;
  /** Looks like a coupon to tear off. */
  isCoupon: boolean;
  voucherData?: Voucher;
  lotteryData?: LotteryRecord;
  open: (closeCard?: () => void) => Promise<void>;
};

const { VOUCHER: COUPON_MODE, RECEIPT: CASHBACK_MODE } = VOUCHER_SCREEN_MODES;

const openCoupon = (coupon: Voucher, mode: string) => async (closeCard?: () => void) => {
  const { id, brand_id, title, couponMethod, type_interval, active, createdAt, cashback, price, deep_link } = coupon;
  await AnalyticsService.sendEvent(ANALYTICS_EVENTS.CLICK_VOUCHERS_COUPON, {
    couponId: id,
    brand_id,
    voucherName: title,
    coupon_type: couponMethod === 'kupong' ? 'coupon' : couponMethod,
    type_interval,
    active,
    createdAt,
    cashback: cashback?.cash,
    price: price?.cash,
    title,
    source: couponOpenSource.productCard,
    couponLink: deep_link,
  });
  navigateAnotherStackWithParams(BALANCE, VOUCHER, { id, mode, cartInputEnabled: true, navSource: SCANNER });
  closeCard?.();
};

const openChallenge = (item: object, report: { data: object; brandId: string }) => async (closeCard?: () => void) => {
  closeCard?.();
  await AnalyticsService.sendEvent(ANALYTICS_EVENTS.CHALLENGES_CLICK_CHALLENGE, report);
  navigateAnotherStackWithParams(JOURNEY_STACK, TROPHY_DETAILS, { item, isChallenge: true, navSource: SCANNER });
};

/** The reward that the service suggests for a product, as long as the user can get it. */
export function useSuggestion({ type, item_id }: GpcCategory): Suggestion | undefined {
  const text = useText();
  const cashbacks = useSelect(selectVouchersReceipts);
  const coupons = useSelect(selectVouchers);
  const redeems = useSelect(selectNextPossibleRedeemsReceipts);
  const trophies = useTrophiesList(useSelect(selectChallengesAndLotteries));
  const lotteries = useSelect(selectActiveLottery);
  const { coupon: couponTexts, challenge: challengeTexts } = messages.app.scanner.productCard.intent;

  const isSuggested = ({ id }: { id: string }) => id === item_id;
  const couponLook = (coupon: Voucher) => ({
    title: coupon.title,
    desc: text(couponTexts.desc),
    image: coupon.imageMain?.source,
    isCoupon: true,
  });

  switch (type) {
    case TYPES.CASHBACK: {
      const cashback = cashbacks.find((one) => isSuggested(one) && one.active);
      const redeem = redeems[cashback?.id ?? ''];
      if (!cashback || !redeem?.redeemsLeft || redeem.soldOut) return undefined;
      return {
        ...couponLook(cashback),
        leftColor: colors.BACKGROUND_HIGHTLIGH_LIGHT,
        voucherData: cashback,
        open: openCoupon(cashback, CASHBACK_MODE),
      };
    }
    case TYPES.COUPON: {
      const coupon = coupons.find((one) => isSuggested(one) && one.active);
      return (
        coupon && {
          ...couponLook(coupon),
          leftColor: colors.BACKGROUND_WARNING_MEDIUM,
          open: openCoupon(coupon, COUPON_MODE),
        }
      );
    }
    case TYPES.CHALLENGE: {
      const trophy = trophies?.find(({ challengeData }) => isSuggested(challengeData));
      if (!trophy) return undefined;
      const { challengeData: challenge, data } = trophy;
      return {
        title: challenge.description,
        desc: text(challengeTexts.desc),
        image: challenge.image?.source,
        leftColor: colors.BACKGROUND_PURPLE,
        isCoupon: false,
        open: openChallenge(challenge, { data, brandId: challenge.targetBrandId || challenge.brandId }),
      };
    }
    case TYPES.LOTTERY: {
      const lottery = lotteries.find(isSuggested);
      return (
        lottery && {
          title: lottery.name,
          image: lottery.image?.source,
          leftColor: '#FB8D28',
          isCoupon: false,
          lotteryData: lottery,
          open: openChallenge(lottery, { data: lottery, brandId: lottery.targetBrandId }),
        }
      );
    }
  }
}
