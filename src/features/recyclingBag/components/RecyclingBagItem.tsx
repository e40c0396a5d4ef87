import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import type { ScanRecord } from '#/api/records/scan';
import { selectIsShowCash, selectIsShowPoints } from '#/core/appInfo/accessLevels';
import { selectAppCountry } from '#/core/appSettings/appSettingsSelectors';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { singleOrPlural } from '#/core/locale/getSinglePluralLocale';
import { ExchangeCurrencyHelper } from '#/core/money/ExchangeCurrencyHelper';
import { aggregateCountryBasedRewards } from '#/core/rewards/aggregateCountryBasedRewards';
import { useSelect } from '#/core/store/useSelect';
import { selectCheckUserRestrictedView, selectCurrencySymbol, selectUserExchangeRate } from '#/core/user/userSelectors';
import { PackageInstruction } from '#/features/productCard/components/PackageInstruction';
import { useShownName, useSpokenName } from '#/features/productCard/useShownName';
import { ScannerActions2 } from '#/features/scanner/scannerSlice';
import messages, { useText } from '#/i18n/messages';
import { phonesOnly } from '#/platform/screenReader';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { HiddenView } from '#/ui/blocks/HiddenView';
import { AnalyticsTouchable } from '#/ui/button/AnalyticsTouchable';
import { Touchable } from '#/ui/button/Touchable';
import { Icon } from '#/ui/picture/Icon';
import { FN, H5 } from '#/ui/text/Text';
import { isNarrowScreen } from '#/ui/theme/scaling';
import { colors, inRow, sizes } from '#/ui/theme/theme';
import type { MemberDetails } from '../bagMembers';
import { PackagePicture } from './PackagePicture';

const { recyBag } = messages.app.scanner;
const { point, points: severalPoints } = messages.app.commons.curencies;

type Props = {
  data: ScanRecord;
  /** Who put it into the bag. */
  getMemberDetails?: MemberDetails;
  removeEnabled?: boolean;
  removeInProgress?: boolean;
  /** It has left the bag. */
  isGone?: boolean;
  onRemovePress?: () => void;
};

/** One package in a bag, with what dropping it off brings. */
export function RecyclingBagItem({
  data,
  getMemberDetails: member,
  removeEnabled = false,
  removeInProgress = false,
  isGone = false,
  onRemovePress,
}: Props) {
  const { image, material, co2, overLimit } = data;
  const text = useText();
  const dispatch = useDispatch();
  const shownName = useShownName(data);
  const spokenName = useSpokenName(data);
  const value = usePackageValue(data);
  const isShowPoints = useSelect(selectIsShowPoints);
  const { isUnderAgeRestriction } = useSelect(selectCheckUserRestrictedView, { scan: data });
  const { unknownProduct } = recyBag;
  const details = [
    material?.name || text(unknownProduct.material),
    co2 ? text(recyBag.co2, { co2 }) : text(unknownProduct.co2),
  ];
  // Beside the name it would leave a narrow phone room for a few letters only, and so would the bin on any phone.
  const isBelow = isNarrowScreen || removeEnabled;
  const worth = (
    <H5 color={value ? colors.TEXT_GREEN : colors.TEXT_GREY_LIGHT} style={!isBelow && styles.value}>
      {value || (isShowPoints && '0p')}
    </H5>
  );
  return (
    <View style={[styles.block, isGone && styles.gone]}>
      <View style={styles.row}>
        {removeEnabled && (
          <Touchable
            accessibilityLabel={`${text(messages.app.commons.navigation.remove)} ${spokenName}`}
            disabled={removeInProgress || isGone}
            onPress={onRemovePress}
            style={removeInProgress && styles.faded}
          >
            <Icon name="delete" color={colors.BACKGROUND_ERROR_MEDIUM} />
          </Touchable>
        )}
        <AnalyticsTouchable
          activeOpacity={isUnderAgeRestriction ? 1 : 0.6}
          onPress={() => dispatch(ScannerActions2.setScanDetails(data))}
          analyticsEvent={ANALYTICS_EVENTS.RECYCLING_BAG_PRODUCT_PREVIEW}
          analyticsEventPayload={{ data }}
          style={styles.product}
        >
          <PackagePicture image={image} member={member} isHidden={isUnderAgeRestriction} />
          <View style={styles.texts}>
            <View>
              {member && (
                <FN numberOfLines={1} color={colors.TEXT_GREY_LIGHT}>
                  {member.name}
                </FN>
              )}
              <H5 {...phonesOnly({ 'aria-label': spokenName })} numberOfLines={2}>
                {shownName}
              </H5>
              <FN color={colors.TEXT_GREY_LIGHT}>{details.join(' · ')}</FN>
              {isUnderAgeRestriction && <HiddenView blurStyle={styles.veil} />}
            </View>
            {isBelow && worth}
          </View>
        </AnalyticsTouchable>
        {!isBelow && worth}
        {overLimit && (
          <Touchable
            accessibilityLabel={text(messages.app.commons.learnMore)}
            onPress={() => dispatch(AppSettingsActions.setIsOverlimitInfoModal(true))}
          >
            <Icon name="info" size={22} color={colors.TEXT_GREEN} />
          </Touchable>
        )}
      </View>
      <PackageInstruction data={data} />
    </View>
  );
}

/** Without it a number at a line's end would be taken for one of what stands before it. */
const NO_BREAK_SPACE = '\u00A0';

/** Writes what dropping a package off brings, as far as the market shows it. */
function usePackageValue({ recycleReward }: Pick<ScanRecord, 'recycleReward'>): string {
  const text = useText();
  const currency = useSelect(selectCurrencySymbol);
  const rate = useSelect(selectUserExchangeRate);
  const market = useSelect(selectAppCountry);
  const isShowCash = useSelect(selectIsShowCash);
  const isShowPoints = useSelect(selectIsShowPoints);

  const reward = aggregateCountryBasedRewards(recycleReward, market);
  if (!reward) return '';
  const money = ExchangeCurrencyHelper.baseCurrencyToMoney(reward.cash, rate, true, false);
  const points = reward.points + reward.connectedPoints;
  return [
    isShowCash && money > 0 && ExchangeCurrencyHelper.currancyFormatting(money, currency),
    isShowPoints && points && `${points} ${text(singleOrPlural(points, point, severalPoints))}`,
    reward.xp && `${reward.xp} XP`,
  ]
    .filter(Boolean)
    .map((part) => String(part).replaceAll(' ', NO_BREAK_SPACE))
    .join(', ');
}

const styles = StyleSheet.create({
  block: {
    paddingVertical: sizes.SPACING_S,
    paddingHorizontal: sizes.SPACING_BASE,
    backgroundColor: colors.BACKGROUND_WHITE,
  },
  gone: { opacity: 0.3, pointerEvents: 'none' },
  row: { ...inRow, gap: sizes.SPACING_S },
  faded: { opacity: 0.5 },
  product: { flex: 1, ...inRow, gap: sizes.SPACING_S },
  value: { maxWidth: '38%', textAlign: 'right' },
  texts: { flex: 1 },
  veil: { borderRadius: sizes.RADIUS_S },
});
