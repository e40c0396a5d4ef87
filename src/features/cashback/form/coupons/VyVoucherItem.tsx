import { StyleSheet, View } from 'react-native';
import type { NextPossibleRedeem } from '#/api/records/nextPossibleRedeem';
import { TAG_SIZE, TAG_TYPE, VOUCHER_SCREEN_MODES } from '#/core/constants';
import { useToday } from '#/core/dates/useToday';
import { ASPECT_RATIO_16_9 } from '#/core/limits';
import { navigate } from '#/core/navigation/navigationService';
import { VOUCHER } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { selectBrands } from '#/features/brands/brandsSelectors';
import { getImageBrandLogo, getIsCouponRedeemed } from '#/features/coupons/availability';
import { ShadedTitle, TitleShade } from '#/features/coupons/components/TitleShade';
import messages, { useText } from '#/i18n/messages';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { CloseButton } from '#/ui/button/CloseButton';
import { Touchable } from '#/ui/button/Touchable';
import { CardTagContainer } from '#/ui/cardTag/CardTagContainer';
import { Loader } from '#/ui/Loader';
import { Image } from '#/ui/picture/Image';
import { H5, H6, PS } from '#/ui/text/Text';
import { circle } from '#/ui/theme/scaling';
import { centred, colors, sizes } from '#/ui/theme/theme';
import { CouponPicture } from '../../components/CouponPicture';
import { isBlocked } from '../formRules';
import { formStyles } from '../formStyles';
import type { CouponUnit, RejectionInfo } from '../types';
import { StatusTag } from './StatusTag';

const { reason } = messages.app.cashback.error;

export const TILE_SIZE = 167;

type Props = {
  data: CouponUnit;
  nextPossibleRedeem?: NextPossibleRedeem;
  nextPossibleRedeemInProgress?: boolean;
  /** A press opens the coupon, with the cart's controls. */
  cartInputEnabled?: boolean;
  rejectionsData?: RejectionInfo;
  trashCanEnabled?: boolean;
  onTrashCanPress?: () => void;
  /** As wide as its place, and not a tile. */
  isEditing?: boolean;
};

/** A coupon on a receipt's form. */
export function VyVoucherItem({
  data,
  nextPossibleRedeem,
  nextPossibleRedeemInProgress: isLoading,
  cartInputEnabled = true,
  rejectionsData,
  trashCanEnabled,
  onTrashCanPress,
  isEditing,
}: Props) {
  const text = useText();
  const today = useToday();
  const { brandImage } = getImageBrandLogo(data, useSelect(selectBrands));
  const { id, brand_id: brandId, imageMain, price, couponMethod, type_interval } = data;
  const title = data.title ?? text(messages.app.rewards.tabs.cashback.title);
  const { status, message } = rejectionsData ?? {};
  const isSoldOut = !status && data.customVoucherData?.showSoldOut;

  async function open() {
    const facts = { id, brandId, voucherName: title, couponMethod, type_interval };
    await AnalyticsService.sendEvent(ANALYTICS_EVENTS.CLICK_VOUCHERS_VOUCHER, facts);
    if (cartInputEnabled) navigate(VOUCHER, { id, mode: VOUCHER_SCREEN_MODES.RECEIPT, cartInputEnabled });
  }

  return (
    <View style={[formStyles.block, !isEditing && styles.column]}>
      <View style={[styles.frame, isEditing && styles.wide]}>
        <Touchable
          activeOpacity={0.8}
          disabled={isLoading || isBlocked(data) || getIsCouponRedeemed(nextPossibleRedeem?.date, today)}
          onPress={open}
          style={styles.whole}
        >
          <View style={[styles.whole, imageMain && isBlocked(data) && styles.faded]}>
            <CouponPicture coupon={data} />
            <TitleShade style={!status && (isEditing ? styles.besideTag : styles.aboveTag)}>
              <ShadedTitle>{title}</ShadedTitle>
            </TitleShade>
            {brandImage && <Image source={brandImage} style={styles.logo} />}
            {status ? (
              <StatusTag receiptVoucherStatus={status} trashCanEnabled={trashCanEnabled} />
            ) : (
              <View style={styles.points}>
                <CardTagContainer
                  isVisible={Boolean(price) && !isSoldOut}
                  tagType={TAG_TYPE.POINTS}
                  tagSize={TAG_SIZE.MEDIUM}
                  tagText={price?.points}
                />
              </View>
            )}
          </View>
        </Touchable>
        {isSoldOut && (
          <View style={styles.points}>
            <CardTagContainer
              isVisible
              tagType={TAG_TYPE.SOLD_OUT}
              tagSize={TAG_SIZE.MEDIUM}
              tagText={text(messages.app.coupon.status.soldout)}
            />
          </View>
        )}
        {trashCanEnabled && <CloseButton name={title} onPress={onTrashCanPress} styleWrapper={formStyles.remove} />}
        {isLoading && (
          <View style={[StyleSheet.absoluteFill, styles.veil]}>
            <Loader size="large" color={colors.TEXT_GREEN} aria-label={title} />
          </View>
        )}
      </View>
      {message ? (
        <View style={[formStyles.card, styles.refusal]}>
          <H6 color={colors.TEXT_GREY_LIGHT} style={formStyles.capitals}>
            {text(reason.title)}
          </H6>
          <H5 color={colors.TEXT_ERROR}>{text(reason.desc)}</H5>
          <PS>{message}</PS>
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { width: TILE_SIZE },
  frame: { aspectRatio: 1, overflow: 'hidden', borderRadius: sizes.RADIUS_M },
  wide: { aspectRatio: ASPECT_RATIO_16_9 },
  whole: { width: '100%', height: '100%' },
  faded: { opacity: 0.2 },
  besideTag: { paddingRight: 88 },
  // The title stands higher, so its shade begins higher too.
  aboveTag: { height: 250, paddingBottom: 42 },
  logo: { ...circle(48), position: 'absolute', top: sizes.SPACING_XS, left: sizes.SPACING_XS },
  points: { position: 'absolute', right: sizes.SPACING_XS, bottom: sizes.SPACING_XS },
  veil: { ...centred, backgroundColor: 'rgba(255, 255, 255, 0.7)' },
  refusal: { gap: sizes.SPACING_XXS, padding: sizes.SPACING_BASE },
});
