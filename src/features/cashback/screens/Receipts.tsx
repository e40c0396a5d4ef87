import { ScrollView, StyleSheet, View } from 'react-native';
import { selectIsShowBetaCashback } from '#/core/appInfo/accessLevels';
import { useSelect } from '#/core/store/useSelect';
import { RewardsContentCards } from '#/features/marketing/components/RewardsContentCards';
import messages, { useText } from '#/i18n/messages';
import { VyHeaderBackButton } from '#/ui/header/VyHeaderBackButton';
import { EmptyState } from '#/ui/layout/EmptyState';
import { ListPlaceholder } from '#/ui/ListPlaceholder';
import { colors } from '#/ui/theme/theme';
import { CouponsCart } from '../components/CouponsCart';
import { openCashbackTab } from '../openCashbackTab';
import { useCashbackCoupons } from '../useCashbackCoupons';
import { useCashbackHeader } from '../useCashbackHeader';
import { ReceiptVouchersList } from './ReceiptVouchersList';

const BackButton = () => <VyHeaderBackButton onPress={openCashbackTab} />;

/** The cashback coupons as a page of their own, which links lead to. */
export function Receipts() {
  const text = useText();
  const { coupons, fetched, refreshControl } = useCashbackCoupons();
  const isBetaVisible = useSelect(selectIsShowBetaCashback);
  useCashbackHeader(messages.app.vouchers.header.title, { BackButton, isBetaVisible });
  return (
    <View style={styles.screen}>
      <ScrollView refreshControl={refreshControl}>
        <RewardsContentCards place="SHOW_CASHBACK" />
        <ReceiptVouchersList vouchersActive={coupons} />
        {!coupons.length && (
          <ListPlaceholder {...fetched}>
            <EmptyState
              title={text(messages.app.history.noContent.title)}
              text={text(messages.app.rewards.tabs.cashback.empty.text)}
            />
          </ListPlaceholder>
        )}
      </ScrollView>
      <CouponsCart />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.BACKGROUND_WHITE } });
