import { useNavigation, type NavigationProp, type ParamListBase } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import type { ScanRecord } from '#/api/records/scan';
import { selectSelectedRecyclingBag } from '#/core/appSettings/appSettingsSelectors';
import { RECYCLING_BAG } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { getRecyclingListById } from '#/features/household/recyclingBagGroups';
import messages, { useText } from '#/i18n/messages';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { AnalyticsTouchable } from '#/ui/button/AnalyticsTouchable';
import { Touchable } from '#/ui/button/Touchable';
import { FadeInWrapper } from '#/ui/FadeInWrapper';
import { Icon } from '#/ui/picture/Icon';
import { hexIsDark } from '#/ui/shade';
import { H5 } from '#/ui/text/Text';
import { circle, windowWidth } from '#/ui/theme/scaling';
import { colors } from '#/ui/theme/theme';
import { selectRecyclingBag, selectRecyclingBagInProgress } from '../scannerSelectors';
import { ScannerActions2 } from '../scannerSlice';
import { ProductImage } from '#/features/productCard/components/ProductImage';

/** The height of all controls in the scanner's top row. */
export const CONTROL_SIZE = windowWidth / 7;
const MOST_SHOWN = 99;

/** The last packages of the bag that the user scans into, and the way to that bag. */
export function ProductPreviewV2() {
  const dispatch = useDispatch();
  const bag = useSelect(selectSelectedRecyclingBag);
  const packages = getRecyclingListById(useSelect(selectRecyclingBag), bag.id);
  const isLoading = useSelect(selectRecyclingBagInProgress);
  if (isLoading) return null;

  function openCard(item: ScanRecord) {
    dispatch(ScannerActions2.setScanDetails(item));
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.PRODUCT_PREVIEW_VIEW_DETAILS, { item });
  }

  const [first, second] = packages;
  return (
    <View style={styles.row}>
      <FadeInWrapper key={first?.id} duration={500}>
        <Slot item={first} onPress={openCard} />
      </FadeInWrapper>
      <Slot item={second} onPress={openCard} />
      <BagButton color={bag.color} amount={packages.length} />
    </View>
  );
}

function Slot({ item, onPress }: { item?: ScanRecord; onPress: (item: ScanRecord) => void }) {
  if (!item) return <View style={[styles.circle, styles.empty]} />;
  return (
    <Touchable accessibilityLabel={item.name} onPress={() => onPress(item)} style={[styles.circle, styles.filled]}>
      <ProductImage image={item.image} scan={item} />
    </Touchable>
  );
}

function BagButton({ color = colors.BACKGROUND_CONFIRM_LIGHT, amount }: { color?: string; amount: number }) {
  const text = useText();
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const ink = hexIsDark(color) ? colors.TEXT_WHITE : colors.TEXT_BLACK;
  const badge = amount
    ? { backgroundColor: color, borderColor: ink }
    : { backgroundColor: colors.BACKGROUND_BLACK, borderColor: colors.TEXT_WHITE };
  return (
    <AnalyticsTouchable
      accessibilityLabel={`${text(messages.app.houseHold.privateBag)}, ${amount}`}
      analyticsEvent={ANALYTICS_EVENTS.CLICK_SCANS_SCAN_CART}
      analyticsEventPayload={{ origin: 'scanner' }}
      onPress={() => navigation.navigate(RECYCLING_BAG)}
      style={[styles.circle, { backgroundColor: color }]}
    >
      <Icon name="recycling-bag" size={32} color={ink} />
      <View style={[styles.badge, badge]}>
        <H5 color={badge.borderColor}>{amount > MOST_SHOWN ? `${MOST_SHOWN}+` : amount}</H5>
      </View>
    </AnalyticsTouchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-evenly' },
  circle: { ...circle(CONTROL_SIZE), alignItems: 'center', justifyContent: 'center' },
  filled: { overflow: 'hidden', backgroundColor: colors.BACKGROUND_WHITE },
  empty: { borderWidth: 3, borderStyle: 'dotted', borderColor: colors.BACKGROUND_WHITE },
  badge: {
    ...circle(CONTROL_SIZE / 2),
    position: 'absolute',
    top: -10,
    right: -10,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
  },
});
