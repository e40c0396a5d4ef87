import { nameInSentence } from '#/core/text/nameInSentence';
import messages, { useText } from '#/i18n/messages';
import { colors } from '#/ui/theme/theme';
import { getValuesReferralString } from '../valueChips';
import { ElementFrame, amountChips, type ElementProps } from './ElementFrame';

const { common, elements } = messages.app.history;

export function ElementVoucher(props: ElementProps) {
  const text = useText();
  return (
    <ElementFrame
      icon="coupon"
      color={colors.MAIN_PURPLE_300}
      title={props.data.voucher?.title || text(common.noName)}
      subtitle={text(elements.voucher.label)}
      chips={amountChips(props, '-')}
    />
  );
}

export function ElementDonation(props: ElementProps) {
  const text = useText();
  return (
    <ElementFrame
      icon="donation"
      color={colors.MAIN_RED_200}
      title={props.data.to}
      wraps
      subtitle={text(elements.donation.label)}
      chips={amountChips(props, '-')}
    />
  );
}

export function ElementReferral({ data, currency, rate }: ElementProps) {
  const text = useText();
  return (
    <ElementFrame
      icon="invite"
      color={colors.MAIN_BLUE_200}
      title={nameInSentence(data.from)}
      subtitle={text(elements.referral.label)}
      chips={getValuesReferralString({ values: data, currency, rate })}
    />
  );
}

export function ElementRedeem(props: ElementProps) {
  const text = useText();
  return (
    <ElementFrame
      icon="withdraw"
      color={colors.MAIN_YELLOW_300}
      title={text(elements.redeem.label)}
      chips={amountChips(props, '-')}
    />
  );
}

export function ElementReceipt(props: ElementProps) {
  const text = useText();
  return (
    <ElementFrame
      icon="receipt"
      color={colors.MAIN_GREEN_400}
      title={text(elements.receipt.label)}
      chips={amountChips(props)}
    />
  );
}

export function ElementMoneyVoucher(props: ElementProps) {
  const text = useText();
  return (
    <ElementFrame
      icon="money"
      color={colors.MAIN_GREEN_300}
      title={text(elements.redeemMoneyVoucher.label)}
      chips={amountChips(props)}
    />
  );
}
