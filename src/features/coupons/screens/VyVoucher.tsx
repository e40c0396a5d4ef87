import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { useOnMount } from '#/core/components/useOnMount';
import { VOUCHER_SCREEN_MODES } from '#/core/constants';
import { share } from '#/core/links/share';
import { useSelect } from '#/core/store/useSelect';
import { selectIsPossibleRedeem } from '#/core/user/userSelectors';
import { selectMissingCoins } from '#/features/balance/balanceSelectors';
import { HeaderRightBalance } from '#/features/balance/components/HeaderRightBalance';
import { reportImpression } from '#/features/brands/useBrandImpressions';
import { CouponsCart } from '#/features/cashback/components/CouponsCart';
import messages, { useText } from '#/i18n/messages';
import { openWebLink } from '#/services/links/openWebLink';
import { askUser } from '#/ui/askUser';
import { ParallaxContainer, RoundBackButton } from '#/ui/layout/ParallaxContainer';
import { immutablePicture } from '#/ui/picture/immutablePicture';
import { BottomPopup } from '#/ui/sheet/BottomPopup';
import { scale } from '#/ui/theme/scaling';
import { colors, sizes } from '#/ui/theme/theme';
import type { ListedVoucher } from '../availability';
import { moneyVoucherStatus } from '../cardStatus';
import { MissingCoupon } from '../components/details/MissingCoupon';
import { ShareCouponModal } from '../components/details/ShareCouponModal';
import { VoucherButtons } from '../components/details/VoucherButtons';
import { VoucherErrorModal } from '../components/details/VoucherErrorModal';
import { VyVoucherInfo } from '../components/details/VyVoucherInfo';
import { selectVoucherById } from '../couponListSelectors';
import { shortageText } from '../shortageText';
import { useFetchedOffers } from '../useCouponLists';
import { useRedemption } from '../useRedemption';
import { selectSharedUrl } from '../vouchersSelectors';
import { VouchersActions } from '../vouchersSlice';

const { app } = messages;
const { MONEY_VOUCHER, RECEIPT, VOUCHER } = VOUCHER_SCREEN_MODES;

type Params = {
  id: string | undefined;
  /** One of `VOUCHER_SCREEN_MODES`: the list that holds the coupon. */
  mode: string | undefined;
  /** The opener knows that it can't be had now. The list knows better, once it has been asked. */
  isDisabled?: boolean;
  cartInputEnabled?: boolean;
  /** The route that the back button leads to. */
  navSource?: string;
};

const headerRight = () => <HeaderRightBalance style={styles.balance} />;

/** The page of a coupon, a cashback coupon or a money voucher. A link may turn it to another one. */
export const VyVoucher = (params: Params) => <FoundVoucher key={`${params.mode}/${params.id}`} {...params} />;

function FoundVoucher({ id = '', ...params }: Params) {
  const voucher = useSelect(() => selectVoucherById(id, params.mode));
  useFetchedOffers(params.mode);
  return voucher ? <VoucherPage voucher={voucher} {...params} /> : <NoVoucher {...params} />;
}

function NoVoucher({ mode, navSource }: Pick<Params, 'mode' | 'navSource'>) {
  const fetched = useFetchedOffers(mode, { eachVisit: true, needsNewAnswer: true });
  const navigation = useNavigation();
  useLayoutEffect(() => {
    navigation.setOptions({ headerLeft: () => <RoundBackButton navSource={navSource} />, headerRight });
  }, [navigation, navSource]);
  return <MissingCoupon {...fetched} />;
}

function VoucherPage({
  voucher,
  mode,
  isDisabled,
  cartInputEnabled = true,
  navSource,
}: Omit<Params, 'id'> & { voucher: ListedVoucher }) {
  const text = useText();
  const dispatch = useDispatch();
  const redemption = useRedemption(voucher);
  const sharedUrl = useSelect(() => selectSharedUrl(voucher.id));
  const missing = useSelector(selectMissingCoins(voucher.price?.points));
  const canRedeem = useSelect(selectIsPossibleRedeem);
  const { couponNextPossibleRedeemData: entry, isDisabled: isCouponOut } = voucher.customVoucherData;
  const isOut = mode === MONEY_VOUCHER ? moneyVoucherStatus(voucher, canRedeem).disabled : isCouponOut;
  // What may have been taken already can be asked for again.
  const isBlocked = redemption.isExchanged || (entry ? isOut && !redemption.isInDoubt : isDisabled);
  const shortage = missing ? text(shortageText(missing), { amount: missing }) : undefined;

  useOnMount(() => {
    if (mode !== RECEIPT && mode !== VOUCHER) return;
    const campaignType = voucher.couponMethod === 'url' ? 'voucherInner' : 'cashbackInner';
    reportImpression({ origin: 'voucherDetails', brandId: voucher.brand_id, campaignId: voucher.id, campaignType });
  });

  async function closeShareSheet() {
    const { title, description } = app.coupon.share.closeCouponModal;
    const isSaved = await askUser(text(title), text(description), [
      { text: text(app.auth.forgotPassword.expired.button.goBack), style: 'cancel' },
      { text: text(app.commons.navigation.done) },
    ]);
    if (isSaved) dispatch(VouchersActions.forgetSharedUrl(voucher.id));
  }

  return (
    <ParallaxContainer
      backgroundImage={immutablePicture(voucher.imageMain?.source)}
      navSource={navSource}
      headerRightComponent={headerRight}
      renderBottomComponent={() =>
        mode === RECEIPT ? (
          <CouponsCart />
        ) : (
          <VoucherButtons voucher={voucher} redemption={redemption} isDisabled={isBlocked} shortage={shortage} />
        )
      }
    >
      <VyVoucherInfo
        data={voucher}
        mode={mode}
        nextPossibleRedeem={voucher.nextPossibleRedeems}
        isCartInputEnabled={cartInputEnabled}
      />
      <BottomPopup
        isVisible={redemption.lowBalanceNoticeOpen}
        title={shortage}
        buttonCloseText={text(app.commons.navigation.ok)}
        onClosePress={redemption.closeLowBalanceNotice}
      />
      <VoucherErrorModal refusal={redemption.refusal} onClose={redemption.forgetRefusal} />
      <ShareCouponModal
        isVisible={Boolean(sharedUrl)}
        couponUrl={sharedUrl}
        onShareCoupon={() => share({ title: voucher.title, message: sharedUrl })}
        onOpenBrowser={() => openWebLink(sharedUrl)}
        onClose={closeShareSheet}
      />
    </ParallaxContainer>
  );
}

const styles = StyleSheet.create({
  /** Readable on any picture. */
  balance: {
    height: scale(40),
    paddingLeft: sizes.SPACING_XS,
    paddingRight: sizes.SPACING_S,
    borderRadius: 100,
    backgroundColor: colors.BACKGROUND_WHITE,
  },
});
