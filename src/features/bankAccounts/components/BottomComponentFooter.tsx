import { StyleSheet, View } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { PS } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';
import { AccountCard } from './AccountCard';

const { bankAccounts, bankAccountsList, listItems } = messages.app;

type Props = { hasPlaceholder: boolean; isEmpty: boolean; onAddPress: () => void };

/** Under the accounts: the one that is on its way, and the button for another. */
export function BottomComponentFooter({ hasPlaceholder, isEmpty, onAddPress }: Props) {
  const text = useText();
  return (
    <>
      {hasPlaceholder && (
        <>
          <AccountCard>
            <View style={styles.lines}>
              <View style={[styles.line, { width: 132 }]} />
              <View style={[styles.line, { width: 168 }]} />
            </View>
            <Button disabled>{text(listItems.bankAccount.buttons.redeem)}</Button>
          </AccountCard>
          <PS color={colors.TEXT_GREY_LIGHT} style={styles.note}>
            {text(bankAccounts.accounts.add.trustlyTryAgain)}
          </PS>
        </>
      )}
      <View style={styles.end}>
        <Button
          isVisible={!isEmpty}
          variant={BUTTON_VARIANTS.SECONDARY}
          analyticsEvent={ANALYTICS_EVENTS.CLICK_ADD_BANK_ACCOUNT}
          analyticsEventPayload={{ type: 'all' }}
          onPress={onAddPress}
        >
          {text(bankAccountsList.buttons.add)}
        </Button>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  lines: { gap: sizes.SPACING_XS },
  line: { height: 19, borderRadius: sizes.RADIUS_S, backgroundColor: colors.MAIN_GRAY_200 },
  note: { marginTop: sizes.SPACING_XS, marginHorizontal: sizes.SPACING_M, textAlign: 'center' },
  end: { padding: sizes.SPACING_BASE, paddingBottom: sizes.SPACING_L },
});
