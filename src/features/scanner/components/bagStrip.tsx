import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import type { ScanRecord } from '#/api/records/scan';
import { ProductImage } from '#/features/productCard/components/ProductImage';
import { useSpokenName } from '#/features/productCard/useShownName';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { Touchable } from '#/ui/button/Touchable';
import { Icon } from '#/ui/picture/Icon';
import { hexIsDark } from '#/ui/shade';
import { H5 } from '#/ui/text/Text';
import { disc, WIDEST_PHONE, windowWidth } from '#/ui/theme/scaling';
import { centred, colors } from '#/ui/theme/theme';
import { ScannerActions2 } from '../scannerSlice';
import { controlBackground } from './controlBackground';

/** The height of all controls in the scanner's top row. */
export const CONTROL_SIZE = Math.min(windowWidth, WIDEST_PHONE) / 7;
const MAX_SHOWN = 99;

type PackageSlotProps = { item?: ScanRecord; openCard?: (item: ScanRecord) => void };

/** The place of one package. A press opens its card. */
export function PackageSlot({ item, openCard }: PackageSlotProps) {
  const dispatch = useDispatch();
  const spokenName = useSpokenName(item ?? {});
  if (!item) return <View style={[styles.circle, styles.empty]} />;

  const press = () => {
    if (openCard) openCard(item);
    else dispatch(ScannerActions2.setScanDetails(item));
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.PRODUCT_PREVIEW_VIEW_DETAILS, { item });
  };

  return (
    <Touchable accessibilityLabel={spokenName} onPress={press} style={[styles.circle, styles.filled]}>
      <ProductImage image={item.image} scan={item} />
    </Touchable>
  );
}

type BagCircleProps = { color?: string; amount: number | undefined };

/** A bag in its colour, with the number of its packages once it is known. */
export function BagCircle({ color = colors.BACKGROUND_CONFIRM_LIGHT, amount }: BagCircleProps) {
  const ink = hexIsDark(color) ? colors.TEXT_WHITE : colors.TEXT_BLACK;
  const badge = amount
    ? { backgroundColor: color, borderColor: ink }
    : { backgroundColor: colors.BACKGROUND_BLACK, borderColor: colors.TEXT_WHITE };
  return (
    <View style={[styles.circle, { backgroundColor: color }]}>
      <Icon name="recycling-bag" size={32} color={ink} />
      {amount !== undefined && (
        <View style={[styles.badge, badge]}>
          <H5 color={badge.borderColor}>{amount > MAX_SHOWN ? `${MAX_SHOWN}+` : amount}</H5>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  circle: disc(CONTROL_SIZE),
  filled: { overflow: 'hidden', backgroundColor: colors.BACKGROUND_WHITE },
  empty: {
    backgroundColor: controlBackground.backgroundColor,
    borderWidth: 3,
    borderStyle: 'dotted',
    borderColor: colors.BACKGROUND_WHITE,
  },
  badge: {
    position: 'absolute',
    height: CONTROL_SIZE / 2,
    minWidth: CONTROL_SIZE / 2,
    paddingHorizontal: 4,
    borderRadius: CONTROL_SIZE / 4,
    top: -10,
    right: -10,
    ...centred,
    borderWidth: 1,
  },
});
