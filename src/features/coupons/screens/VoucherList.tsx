import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import type { NextPossibleRedeem } from '#/api/records/nextPossibleRedeem';
import type { Voucher } from '#/api/records/voucher';
import type { RootState } from '#/app/reducers';
import { useOnMount } from '#/core/components/useOnMount';
import { VOUCHER_SCREEN_MODES } from '#/core/constants';
import { navigate } from '#/core/navigation/navigationService';
import { VOUCHER } from '#/core/routes';
import { useToday } from '#/core/dates/useToday';
import { useSelect } from '#/core/store/useSelect';
import { selectBrandByPropsBrandId, selectBrands } from '#/features/brands/brandsSelectors';
import messages, { useText } from '#/i18n/messages';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { openWebLink } from '#/services/links/openWebLink';
import { Touchable } from '#/ui/button/Touchable';
import { ListPlaceholder } from '#/ui/ListPlaceholder';
import { ScrollContainer } from '#/ui/layout/ScrollContainer';
import { Image } from '#/ui/picture/Image';
import { immutablePicture } from '#/ui/picture/immutablePicture';
import { H1, H5, PS } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';
import { availabilityOf, filterBasedOnTime, getImageBrandLogo } from '../availability';
import { couponStatus } from '../cardStatus';
import { CouponCard } from '../components/CouponCard';
import { CouponListHeader } from '../components/CouponListHeader';
import { voucherSortedList } from '../couponListSelectors';
import { selectNextPossibleRedeems } from '../redeemsSelectors';
import { RedeemsActions } from '../redeemsSlice';
import { useFetchedVouchers } from '../useCouponLists';

/** The store's own lists say `showSoldOut` for `soldOut`. */
type GivenVoucher = Voucher & { customVoucherData?: NextPossibleRedeem & { showSoldOut?: boolean } };

type Props = { vouchers?: GivenVoucher[]; brandId?: string };

/** The coupons of one brand, as the opener hands them over. An opener without any, such as a link, gets the store's. */
export function VoucherList({ vouchers: given, brandId }: Props) {
  const text = useText();
  const dispatch = useDispatch();
  const nextRedeems = useSelect(selectNextPossibleRedeems);
  const known = useSelect(voucherSortedList).filter(({ brand_id }) => !brandId || brand_id === brandId);
  const vouchers = filterBasedOnTime<GivenVoucher>(given ?? known, useToday());
  const fetched = useFetchedVouchers({ isOn: !given });

  useOnMount(() => {
    const isAnyUnknown = given && vouchers.some(({ id }) => !(id in nextRedeems));
    if (brandId && isAnyUnknown) dispatch(RedeemsActions.getNextPossibleRedeemsBrand({ brandId }));
  });

  return (
    <ScrollContainer hiddenBackgroundColorTop={colors.BACKGROUND_WHITE} contentContainerStyle={styles.page}>
      <CouponListHeader />
      <VoucherInfoBlock brandId={brandId} />
      <View style={styles.cards}>
        {vouchers.map((voucher) => (
          <BrandCoupon key={voucher.id} voucher={voucher} />
        ))}
        {!vouchers.length && (
          <ListPlaceholder {...fetched} {...(given && { phase: 'ready' })}>
            <H5 style={styles.none}>{text(messages.app.vouchers.noVouchers)}</H5>
          </ListPlaceholder>
        )}
      </View>
    </ScrollContainer>
  );
}

function BrandCoupon({ voucher }: { voucher: GivenVoucher }) {
  const { brandImage } = getImageBrandLogo(voucher, useSelect(selectBrands));
  const { id, brand_id: brandId, title, price, couponMethod, type_interval, customVoucherData: given } = voucher;
  const availability = availabilityOf({ ...given, soldOut: given?.soldOut || given?.showSoldOut }, useToday());

  async function open() {
    const report = { id, brandId, voucherName: title, couponMethod, type_interval };
    await AnalyticsService.sendEvent(ANALYTICS_EVENTS.CLICK_VOUCHERS_VOUCHER, report);
    navigate(VOUCHER, { id, mode: VOUCHER_SCREEN_MODES.VOUCHER, isDisabled: availability.isDisabled });
  }

  return (
    <CouponCard
      {...couponStatus({ price, customVoucherData: availability })}
      isRedeemed={false}
      image={immutablePicture(voucher.imageMain?.source)}
      imageBrandLogo={brandImage}
      textTitle={title}
      onPress={open}
    />
  );
}

/** Introduces a brand above its coupons; nothing for one that isn't known. */
export function VoucherInfoBlock({ brandId }: { brandId?: string }) {
  const brand = useSelector((state: RootState) => selectBrandByPropsBrandId(state, { brandId }));
  if (!brand) return null;

  const { image, name, description, webSiteUrl, webSiteUrlTitle } = brand;
  return (
    <View style={styles.box}>
      {image?.source ? (
        <Image source={immutablePicture(image.source)} resizeMode="contain" style={styles.logo} />
      ) : null}
      {name ? <H1>{name}</H1> : null}
      {description ? <PS color={colors.TEXT_GREY_MEDIUM}>{description}</PS> : null}
      {webSiteUrl && webSiteUrlTitle ? (
        <Touchable role="link" onPress={() => openWebLink(webSiteUrl)}>
          <H5 style={styles.link}>{webSiteUrlTitle}</H5>
        </Touchable>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  cards: {
    flexGrow: 1,
    gap: sizes.SPACING_BASE,
    padding: sizes.SPACING_BASE,
    backgroundColor: colors.BACKGROUND_GREY_MEDIUM,
  },
  none: { fontSize: 15, textAlign: 'center', color: colors.TEXT_GREEN },
  box: {
    alignItems: 'flex-start',
    gap: sizes.SPACING_XS,
    padding: sizes.SPACING_BASE,
    backgroundColor: colors.BACKGROUND_WHITE,
  },
  logo: { width: 64, height: 64, borderRadius: 10 },
  link: { fontSize: 13, color: colors.TEXT_GREEN },
});
