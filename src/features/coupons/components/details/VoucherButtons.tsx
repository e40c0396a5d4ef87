import { StyleSheet, View } from 'react-native';
import type { Voucher } from '#/api/records/voucher';
import { selectIsOnline } from '#/core/app/appSelectors';
import { useSelect } from '#/core/store/useSelect';
import { isInProgress } from '#/features/balance/balanceSelectors';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { FN } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';
import { progressType, type Redemption } from '../../useRedemption';
import { CoinIcon, PaleCoinIcon } from './CoinIcon';

const { app } = messages;

type Props = {
  voucher: Voucher;
  redemption: Redemption;
  isDisabled?: boolean;
  /** Says how many Coins are missing; absent while there are enough. */
  shortage?: string;
};

/** What can be done with a coupon, each with its price. */
export function VoucherButtons({ voucher, redemption, isDisabled = false, shortage }: Props) {
  const text = useText();
  const isOnline = useSelect(selectIsOnline);
  const isBalanceLoading = useSelect(isInProgress);
  const { couponMethod, couponId, showShare, price } = voucher;
  const { inProgress } = redemption;

  const isMoney = couponMethod === 'money';
  const isBlocked = isDisabled || Boolean(shortage);
  const priced = {
    iconLeft: shortage && !isMoney ? PaleCoinIcon : CoinIcon,
    textLeft: price?.points?.toString(),
    iconRight: 'arrow-right',
  };

  return (
    <View style={styles.column}>
      {shortage && !isDisabled && !inProgress ? <FN style={styles.shortage}>{shortage}</FN> : null}
      <Button
        {...priced}
        isVisible={isMoney}
        inProgress={isBalanceLoading || inProgress === progressType.MONEY}
        disabled={isBlocked || isBalanceLoading}
        onPress={redemption.handleSubmitButtonPress}
      >
        {text(app.moneyVoucher.redeemVoucher)}
      </Button>
      <Button
        {...priced}
        isVisible={!isMoney && (couponMethod !== 'kupong' || Boolean(couponId))}
        inProgress={inProgress === progressType.ACTIVATE}
        disabled={isBlocked || !isOnline}
        onPress={redemption.handleActivate}
      >
        {text(app.voucher.activate.button)}
      </Button>
      <Button
        {...priced}
        isVisible={!isMoney && Boolean(showShare)}
        variant={BUTTON_VARIANTS.SECONDARY}
        inProgress={inProgress === progressType.SHARE}
        disabled={isBlocked}
        onPress={redemption.handleShare}
      >
        {text(app.redeem.share.button)}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  column: {
    gap: sizes.SPACING_XS,
    paddingHorizontal: sizes.SPACING_BASE,
    paddingTop: sizes.SPACING_S,
    paddingBottom: sizes.SPACING_BASE,
    borderTopWidth: 1,
    borderTopColor: colors.BORDER_GREY,
  },
  shortage: { textAlign: 'center', color: colors.TEXT_GREY_MEDIUM },
});
