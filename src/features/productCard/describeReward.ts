import type { Voucher } from '#/api/records/voucher';
import { VOUCHER_SCREEN_MODES } from '#/core/constants';
import { TYPES } from './productIntents';
import messages, { type TextDescriptor } from '#/i18n/messages';
import { colors } from '#/ui/theme/theme';
import { openChallenge, openCoupon } from './openReward';
import type { Intent } from './useIntent';

/** What a card shows of a reward, and where a press on it leads. */
type Presentation = {
  title: string;
  desc?: TextDescriptor;
  picture?: string;
  leftColor: string;
  isCoupon: boolean;
  /** A coupon's screen is told where the user has come from. */
  open: (navSource?: string) => Promise<void>;
};

const { coupon, challenge } = messages.app.scanner.productCard.intent;

const ofCoupon = (voucher: Voucher, mode: string, leftColor: string): Presentation => ({
  title: voucher.title,
  desc: coupon.desc,
  picture: voucher.imageMain?.source,
  leftColor,
  isCoupon: true,
  open: (navSource) => openCoupon(voucher, mode, navSource),
});

export function describeReward(intent: Exclude<Intent, { type: typeof TYPES.OWNER_CATEGORY }>): Presentation {
  switch (intent.type) {
    case TYPES.CASHBACK:
      return ofCoupon(intent.voucher, VOUCHER_SCREEN_MODES.RECEIPT, colors.BACKGROUND_HIGHTLIGH_LIGHT);
    case TYPES.COUPON:
      return ofCoupon(intent.voucher, VOUCHER_SCREEN_MODES.VOUCHER, colors.BACKGROUND_WARNING_MEDIUM);
    case TYPES.CHALLENGE: {
      const { challengeData, data } = intent.trophy;
      const { description, image, targetBrandId, brandId } = challengeData;
      return {
        title: description,
        desc: challenge.desc,
        picture: image?.source,
        leftColor: colors.BACKGROUND_PURPLE,
        isCoupon: false,
        open: () => openChallenge(challengeData, { data, brandId: targetBrandId || brandId }),
      };
    }
    case TYPES.LOTTERY: {
      const { lottery } = intent;
      return {
        title: lottery.name,
        picture: lottery.image?.source,
        leftColor: '#FB8D28',
        isCoupon: false,
        open: () => openChallenge(lottery, { data: lottery, brandId: lottery.targetBrandId }),
      };
    }
  }
}
