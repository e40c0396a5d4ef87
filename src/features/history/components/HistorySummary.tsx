import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { ExchangeCurrencyHelper, normalizeNumber } from '#/core/money/ExchangeCurrencyHelper';
import { useSelect } from '#/core/store/useSelect';
import { selectCurrencySymbol, selectUserExchangeRate } from '#/core/user/userSelectors';
import {
  isInProgress,
  selectDonations,
  selectRedeems,
  selectScans,
  selectVouchers,
} from '#/features/balance/balanceSelectors';
import { OnceBalanceIsKnown } from '#/features/balance/components/OnceBalanceIsKnown';
import messages, { useText } from '#/i18n/messages';
import { Border } from '#/ui/layout/Border';
import { ScrollContainer } from '#/ui/layout/ScrollContainer';
import { Loader } from '#/ui/Loader';
import { Icon } from '#/ui/picture/Icon';
import { H4, P } from '#/ui/text/Text';
import { colors, inRow, sizes } from '#/ui/theme/theme';

const { items } = messages.app.history.tabs.summary;

/** The totals of the account's whole life. */
export function HistorySummary() {
  const text = useText();
  const isLoading = useSelect(isInProgress);
  const currency = useSelect(selectCurrencySymbol);
  const rate = useSelect(selectUserExchangeRate);
  const scans = useSelect(selectScans);
  const donations = useSelect(selectDonations);
  const redeems = useSelect(selectRedeems);
  const vouchers = useSelect(selectVouchers);

  const money = (base: number) =>
    rate ? ExchangeCurrencyHelper.currencyMarkFormat(normalizeNumber(base * rate, true), currency) : '-';

  const rows = [
    { icon: 'scanner', label: text(items.scanned), value: `${scans} ${text(messages.app.commons.terms.pcs)}` },
    { icon: 'donation', label: text(items.donated), value: money(donations) },
    { icon: 'withdraw', label: text(items.redeemed), value: money(redeems) },
    { icon: 'coupon', label: text(items.usedVouchers), value: vouchers },
  ] as const;

  return (
    <ScrollContainer tabIndex={0} contentContainerStyle={styles.content}>
      <OnceBalanceIsKnown>
        {rows.map(({ icon, label, value }, index) => (
          <Fragment key={icon}>
            {index > 0 && <Border />}
            <View style={styles.row}>
              <Icon name={icon} color={colors.TEXT_GREEN} />
              <P style={styles.label}>{label}</P>
              {isLoading ? <Loader aria-label={label} color={colors.TEXT_GREEN} /> : <H4>{value}</H4>}
            </View>
          </Fragment>
        ))}
      </OnceBalanceIsKnown>
    </ScrollContainer>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: sizes.SPACING_BASE },
  row: { ...inRow, gap: sizes.SPACING_S, paddingVertical: sizes.SPACING_M },
  label: { flex: 1 },
});
