import { useRef, useState } from 'react';
import { useDispatch, useStore } from 'react-redux';
import { findKey } from '#/api/lostAnswers/outcome/sentBefore';
import type { Voucher } from '#/api/records/voucher';
import type { RootState } from '#/app/reducers';
import { AppNotificationActions, type AppNotice } from '#/core/appNotification/appNotificationSlice';
import { useWhen } from '#/core/components/useWhen';
import { back, replaceScreen } from '#/core/navigation/navigationService';
import { useOwnScreen } from '#/core/navigation/useOwnScreen';
import { REDEEMED_VOUCHER } from '#/core/routes';
import { selectMissingCoins } from '#/features/balance/balanceSelectors';
import { useMoney } from '#/features/balance/useMoney';
import { useAskBeforePaying } from '#/features/payments/useAskBeforePaying';
import messages, { useText, type TextDescriptor } from '#/i18n/messages';
import { deviceInfo } from '#/services/deviceInfo';
import { useIsScreenInFront } from '#/ui/sheet/useIsScreenInFront';
import { useRefusal } from '#/ui/useRefusal';
import { useRequest } from '#/ui/useRequest';
import { RedeemsActions } from './redeemsSlice';
import { takenNotice } from './takenNotice';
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

const successNotice = (message: string, link?: string): AppNotice => ({
  message,
  link,
  icon: 'check',
  type: 'success',
});

/** The three ways to spend Coins on a coupon. Each checks the balance, has the coupon validated, asks, and sends. */
export function useRedemption(voucher: Voucher) {
  const text = useText();
  const dispatch = useDispatch();
  const store = useStore<RootState>();
  const money = useMoney();
  const page = useOwnScreen();
  const isTaken = useRef(false);
  const [pressed, setPressed] = useState<Progress>();
  const [isPaidOut, setIsPaidOut] = useState(false);
  const [lowBalanceNoticeOpen, setLowBalanceNoticeOpen] = useState(false);
  const { refusal, showRefusal, forget, isInDoubt, isDone } = useRefusal();

  const { id, ...record } = voucher;
  const { title } = voucher;
  const { deviceUID } = deviceInfo;
  const points = voucher.price?.points ?? 0;
  const cash = money.format(money.fromBaseRounded(voucher.cashback?.cash ?? 0));
  const isMoney = voucher.couponMethod === 'money';
  const askToPay = useAskBeforePaying(title);
  const exchanged = successNotice(text(app.voucher.money.successNotification, { cashback: cash }));

  const validate = useRequest(VouchersActions.validateVoucher, undefined, title);
  const redeem = useRequest(
    RedeemsActions.redeemVoucher,
    (redeemed) => (isMoney ? exchanged : takenNotice(redeemed)),
    title,
  );
  // The coupon's page opens with the link, until the user has saved it.
  const getShareUrl = useRequest(
    VouchersActions.getVoucherShareUrl,
    () => successNotice(text(app.modal.shareCoupon.title), `coupon?id=${id}`),
    title,
  );

  const inProgress = [validate, redeem, getShareUrl].some(({ isRunning }) => isRunning) ? pressed : undefined;

  /** The money is there, also if the answer got lost. Another try tells by itself that it is. */
  const isExchanged = isPaidOut || (isMoney && isDone && !pressed);
  // Also who comes back to this page later must not press again.
  useWhen(useIsScreenInFront(isExchanged) && isExchanged, () => back());

  function confirmRequirements() {
    const isShort = selectMissingCoins(points)(store.getState()) > 0;
    setLowBalanceNoticeOpen(isShort);
    return !isShort;
  }

  function ask({ title, desc, yes, no = app.commons.navigation.cancel }: Question) {
    // Another coupon would be the one that got lost.
    const lostKey = isMoney ? findKey('redeemVoucher', { voucher_type_id: id }) : undefined;
    return askToPay(lostKey, text(title, { cash, points }), text(desc), [
      { text: text(yes) },
      { text: text(no), style: 'cancel' },
    ]);
  }

  async function run(kind: Progress, send: () => Promise<void>) {
    // The last try may have got the coupon. Its repeat brings that one, where a new one might not be allowed.
    const isValid = isInDoubt || (await validate.run({ voucherId: id, deviceUID }));
    if (!isValid || !(await ask(QUESTIONS[kind])) || !confirmRequirements()) return;
    await send();
  }

  function start(kind: Progress, send: () => Promise<void>) {
    if (isTaken.current || !confirmRequirements()) return;
    isTaken.current = true;
    setPressed(kind);
    void run(kind, send)
      .catch(showRefusal)
      .finally(() => {
        isTaken.current = false;
        setPressed(undefined);
      });
  }

  const order = { ...record, voucher_type_id: id, deviceUID };

  async function activate() {
    dispatch(RedeemsActions.setNextPossibleRedeemUpdateNeeded(true));
    // In the page's place: the way back must not end at the button that spends the Coins again.
    await redeem.run(order, (redeemed) => replaceScreen(page(), REDEEMED_VOUCHER, { id: redeemed.id }));
  }

  async function share() {
    await getShareUrl.run({ voucher_type_id: id, deviceUID });
  }

  async function exchange() {
    await redeem.run(order, () => setIsPaidOut(true));
    dispatch(AppNotificationActions.addNotification(exchanged));
  }

  return {
    handleActivate: () => start(progressType.ACTIVATE, activate),
    handleShare: () => start(progressType.SHARE, share),
    handleSubmitButtonPress: () => start(progressType.MONEY, exchange),
    /** Which of them waits for an answer of the service. */
    inProgress,
    isInDoubt,
    isExchanged,
    // Of a service in trouble a popup tells.
    refusal: refusal?.isServiceDown ? undefined : refusal,
    forgetRefusal: forget,
    lowBalanceNoticeOpen,
    closeLowBalanceNotice: () => setLowBalanceNoticeOpen(false),
  };
}

export type Redemption = ReturnType<typeof useRedemption>;
