import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { useDispatch, useStore } from 'react-redux';
import type { Voucher } from '#/api/records/voucher';
import { readRefusal } from '#/api/rest/readRefusal';
import { tellRefusal } from '#/api/rest/tellRefusal';
import type { RootState } from '#/app/reducers';
import { AppNotificationActions } from '#/core/appNotification/appNotificationSlice';
import { back, navigate } from '#/core/navigation/navigationService';
import { REDEEMED_VOUCHER } from '#/core/routes';
import { useRequest } from '#/core/store/useRequest';
import { selectPoints } from '#/features/balance/balanceSelectors';
import { useMoney } from '#/features/balance/useMoney';
import messages, { useText, type TextDescriptor } from '#/i18n/messages';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { deviceInfo } from '#/services/deviceInfo';
import { askUser } from '#/ui/askUser';
import { RedeemsActions } from './redeemsSlice';
import { VouchersActions } from './vouchersSlice';

export const progressType = {
  ACTIVATE: 'VoucheFormProgressType/ACTIVATE',
  SHARE: 'VoucheFormProgressType/SHARE',
  MONEY: 'VoucheFormProgressType/MONEY',
} as const;

type Progress = (typeof progressType)[keyof typeof progressType];
type Question = Record<'title' | 'desc' | 'yes', TextDescriptor> & { no?: TextDescriptor };

const { app } = messages;
const { confirmModal } = app.moneyVouchers;

const QUESTIONS: Record<Progress, Question> = {
  [progressType.ACTIVATE]: { ...app.coupon.activate, yes: app.voucher.activate.confirm },
  [progressType.SHARE]: { ...app.coupon.share, yes: app.redeem.share.confirm, no: app.redeem.share.cancel },
  [progressType.MONEY]: {
    title: confirmModal.title,
    desc: confirmModal.description,
    yes: confirmModal.buttons.confirm,
  },
};

/** The three ways to spend Coins on a coupon. Each checks the balance, has the coupon validated, asks, and sends. */
export function useRedemption(voucher: Voucher) {
  const text = useText();
  const dispatch = useDispatch();
  const store = useStore<RootState>();
  const navigation = useNavigation();
  const money = useMoney();
  const validate = useRequest(VouchersActions.validateVoucher);
  const redeem = useRequest(RedeemsActions.redeemVoucher);
  const getShareUrl = useRequest(VouchersActions.getVoucherShareUrl);

  const [inProgress, setInProgress] = useState<Progress>();
  const [lowBalanceNoticeOpen, setLowBalanceNoticeOpen] = useState(false);
  const [sharedUrl, setSharedUrl] = useState<string>();
  const [refusalMessage, setRefusalMessage] = useState('');
  /** From the question to the answer no other flow goes on, or one press too many would be paid for. */
  const isTaken = useRef(false);

  const { id, ...record } = voucher;
  const { deviceUID } = deviceInfo;
  const voucherData = { ...record, voucher_type_id: id };
  const points = voucher.price?.points ?? 0;
  const cash = money.write(money.rounded(voucher.cashback?.cash ?? 0));

  function confirmRequirements() {
    const isShort = points > selectPoints()(store.getState());
    setLowBalanceNoticeOpen(isShort);
    return !isShort;
  }

  async function askAndSend(kind: Progress, send: () => Promise<void>) {
    const { title, desc, yes, no = app.commons.navigation.cancel } = QUESTIONS[kind];
    const isWanted = await askUser(text(title, { cash, points }), text(desc), [
      { text: text(yes) },
      { text: text(no), style: 'cancel' },
    ]);
    if (!isWanted || !confirmRequirements()) return;
    setInProgress(kind);
    await send();
  }

  function noteRefusal(rejection: unknown) {
    const { message, isServiceDown } = readRefusal(rejection);
    if (navigation.isFocused() && !isServiceDown) return setRefusalMessage(message);
    // The service's popup has told it; or the user has left, and the next coupon's page would show it as its own.
    tellRefusal(dispatch)(rejection);
    dispatch(VouchersActions.clearVoucherError());
    dispatch(RedeemsActions.clearRedeemError());
  }

  async function run(kind: Progress, send: () => Promise<void>) {
    if (isTaken.current || !confirmRequirements()) return;
    const isValid = await validate({ voucherId: id, deviceUID }).catch(noteRefusal);
    if (!isValid || isTaken.current || !navigation.isFocused()) return;
    isTaken.current = true;
    await askAndSend(kind, send).catch(noteRefusal);
    isTaken.current = false;
    setInProgress(undefined);
  }

  async function activate() {
    dispatch(RedeemsActions.setNextPossibleRedeemUpdateNeeded(true));
    const redeemed = await redeem({ ...voucherData, deviceUID });
    if (navigation.isFocused()) navigate(REDEEMED_VOUCHER, { id: redeemed.id });
  }

  async function share() {
    const link = await getShareUrl({ voucher_type_id: id, deviceUID });
    if (link?.url) setSharedUrl(voucher.couponButtonUrl ? `${voucher.couponButtonUrl}/${link.url}` : link.url);
    const redeemData = { share: true, redeemDate: new Date(), voucherId: link?.voucher_id ?? '-' };
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.VOUCHERS_REDEEM_SUCCESS, { redeemData, voucherData });
  }

  async function exchange() {
    const redeemData = await redeem({ ...voucherData, deviceUID });
    const message = text(app.voucher.money.successNotification, { cashback: cash });
    dispatch(AppNotificationActions.addNotification({ message, icon: 'check', type: 'success' }));
    await AnalyticsService.sendEvent(ANALYTICS_EVENTS.MONEY_VOUCHERS_REDEEM_SUCCESS, {
      voucherData: voucher,
      redeemData,
    });
    if (navigation.isFocused()) back();
  }

  return {
    handleActivate: () => void run(progressType.ACTIVATE, activate),
    handleShare: () => void run(progressType.SHARE, share),
    handleSubmitButtonPress: () => void run(progressType.MONEY, exchange),
    /** Which of them has been sent and waits for its answer. */
    inProgress,
    /** The app's own words for the last refusal, where it has some. */
    refusalMessage,
    lowBalanceNoticeOpen,
    closeLowBalanceNotice: () => setLowBalanceNoticeOpen(false),
    sharedUrl,
    forgetSharedUrl: () => setSharedUrl(undefined),
  };
}

export type Redemption = ReturnType<typeof useRedemption>;
