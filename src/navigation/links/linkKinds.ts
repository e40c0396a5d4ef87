import { call, delay, put, select } from 'typed-redux-saga';
import { AppActions } from '#/core/app/appSlice';
import { selectSavedUserData } from '#/core/appSettings/appSettingsSelectors';
import { VOUCHER_SCREEN_MODES } from '#/core/constants';
import { navigateAnotherStackWithParams, navigateByName, nestedParams } from '#/core/navigation/navigationService';
import { AUTH, AUTH_REGISTER, BALANCE, DONATIONS, REDEEMED_VOUCHER, VOUCHER } from '#/core/routes';
import { UserActions } from '#/core/user/userSlice';
import { selectRedeem } from '#/features/coupons/redeemsSelectors';
import type { Workflow } from '#/core/workflow/watch';
import { decodeParams, withoutPrefix, textOf, type Link } from '#/services/links/readLink';
import { couponRedirectionHandle } from './couponRedirectionHandle';
import { customNavigationSaga } from './customNavigationSaga';
import { handleTabNavigation } from './handleTabNavigation';
import { openChallenge, openLottery, openPastLottery } from './openAchievement';
import { openGuide } from './openGuide';
import { openHouseholdInvitation, openShoppingListInvitation } from './openInvitation';
import { openNews } from './openNews';
import { recoverPassword } from './recoverPassword';
import { verifyEmail } from './verifyEmail';

/** A link is of this kind when it begins with the prefix, or when its parameters name the type. */
export type LinkKind = {
  type: string;
  prefix: string;
  /** Asks something over the screen in view, once the service has answered. Not for what leads to another screen. */
  needsNetwork?: boolean;
  /** Answers true when the link may be of a later kind as well. */
  open: (link: Link) => Workflow<unknown>;
};

const idOf = (link: Link, prefix: string) => withoutPrefix(link, prefix) || textOf(link.params.id);

/** Opens the thing whose id the link gives after `prefix`, or else among its parameters. */
const byId = (prefix: string, open: (id: string) => Workflow<unknown>) =>
  function* openById(link: Link) {
    yield* call(open, idOf(link, prefix));
  };

const openCoupon = (prefix: string) =>
  function* openCouponById(link: Link) {
    yield* call(couponRedirectionHandle, { voucherId: idOf(link, prefix), mode: VOUCHER_SCREEN_MODES.VOUCHER });
    return true;
  };

/** The code of a gift; none when somebody has tampered with the link. */
function giftCodeOf(link: Link): string {
  try {
    return textOf(decodeParams(withoutPrefix(link, 'gift?params=')).code);
  } catch {
    return '';
  }
}

export const signedInKinds: LinkKind[] = [
  { type: 'shoppingList', prefix: 'shoppingList?', needsNetwork: true, open: openShoppingListInvitation },
  { type: 'guide', prefix: 'guide?id=', open: byId('guide?id=', openGuide) },
  { type: 'challenge', prefix: 'challenge?id=', open: byId('challenge?id=', openChallenge) },
  { type: 'lottery', prefix: 'lottery?id=', open: byId('lottery?id=', openLottery) },
  { type: 'lotteryHistory', prefix: 'lotteryHistory?id=', open: byId('lotteryHistory?id=', openPastLottery) },
  { type: 'group', prefix: 'group?', needsNetwork: true, open: openHouseholdInvitation },
  { type: 'notification', prefix: 'notification', open: byId('notification?id=', openNews) },
  {
    type: 'donate-money',
    prefix: 'donate-money?',
    *open(link) {
      const organizationEmail = withoutPrefix(link, 'donate-money?email=');
      navigateAnotherStackWithParams(BALANCE, DONATIONS, { deepLinkData: { organizationEmail } });
    },
  },
  {
    type: 'verify-email',
    prefix: 'verify-email?',
    *open(link) {
      yield* call(verifyEmail, withoutPrefix(link, 'verify-email?code='));
    },
  },
  { type: 'coupon', prefix: 'coupon?', open: openCoupon('coupon?id=') },
  { type: 'url', prefix: 'url?', open: openCoupon('url?id=') },
  {
    type: 'redeemed-coupon',
    prefix: 'redeemed-coupon?',
    *open(link) {
      const id = idOf(link, 'redeemed-coupon?id=');
      if (!(yield* select(selectRedeem(id)))) return;
      // It may be open below what the user is doing, which has to stay.
      navigateByName(BALANCE, { ...nestedParams({ screen: REDEEMED_VOUCHER, params: { id } }), pop: false });
    },
  },
  {
    type: 'receipt',
    prefix: 'receipt?',
    *open(link) {
      yield* call(customNavigationSaga, { data: { route: VOUCHER, value: idOf(link, 'receipt?id=') } });
      return true;
    },
  },
  {
    type: 'gift',
    prefix: 'gift?',
    needsNetwork: true,
    *open(link) {
      const code = giftCodeOf(link);
      if (code) yield* put(UserActions.validateGiftPromoCode({ data: code }));
    },
  },
  {
    type: 'reward_tab',
    prefix: 'reward_tab',
    *open(link) {
      yield* call(
        handleTabNavigation,
        withoutPrefix(link, 'reward_tab').replace('?tab=', '') || textOf(link.params.tab),
      );
    },
  },
];

export const signedOutKinds: LinkKind[] = [
  {
    type: 'referral',
    prefix: 'referral?',
    *open(link) {
      const { code, invite_code } = link.params;
      // A form in which another code was typed since shows the same one again.
      yield* put(AppActions.setDeepLinkReferralCode(null));
      yield* delay(0);
      yield* put(
        AppActions.setDeepLinkReferralCode(
          withoutPrefix(link, 'referral?code=') || textOf(code) || textOf(invite_code),
        ),
      );
      if ((yield* select(selectSavedUserData()))?.lastLoginMethod) navigateAnotherStackWithParams(AUTH, AUTH_REGISTER);
      return true;
    },
  },
  {
    type: 'recover-password',
    prefix: 'recover-password?',
    *open(link) {
      yield* call(recoverPassword, withoutPrefix(link, 'recover-password?code=') || textOf(link.params.code));
      return true;
    },
  },
  {
    type: 'gift',
    prefix: 'gift?',
    *open(link) {
      const code = giftCodeOf(link);
      if (code) yield* put(UserActions.validateGiftPromoCodeSuccess({ data: code }));
    },
  },
];
