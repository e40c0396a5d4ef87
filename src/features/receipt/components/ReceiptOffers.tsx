import { StyleSheet, View } from 'react-native';
import type { GpcCategory } from '#/api/records/scan';
import { useSelect } from '#/core/store/useSelect';
import { selectVouchersReceipts } from '#/features/cashback/receiptsSelectors';
import { selectNextPossibleRedeemsReceipts } from '#/features/coupons/redeemsSelectors';
import { IntentHeading } from '#/features/productCard/components/IntentHeading';
import { sizes } from '#/ui/theme/theme';
import { filterExpiredData } from '../receiptOffers';
import { CardsSwiper } from './CardsSwiper';
import { ReceiptIntent } from './ReceiptIntent';

/** The sponsored offers under the rewards: one card, or several that take turns. */
export function ReceiptOffers({ entries }: { entries: GpcCategory[] }) {
  const cashbacks = useSelect(selectVouchersReceipts);
  const nextRedeems = useSelect(selectNextPossibleRedeemsReceipts);
  const cards = filterExpiredData(entries, cashbacks, nextRedeems).map((entry) => (
    <ReceiptIntent key={entry.item_id} intentData={entry} wrapperStyle={styles.card} />
  ));
  if (!cards.length) return null;
  return (
    <View style={styles.section}>
      <IntentHeading />
      {cards.length === 1 ? cards : <CardsSwiper style={styles.swiper}>{cards}</CardsSwiper>}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { marginTop: sizes.SPACING_XS },
  card: { flexGrow: 1 },
  swiper: { minHeight: 146, maxHeight: 155 },
});
