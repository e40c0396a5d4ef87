import { StyleSheet, View } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { H4, PS } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';
import { AccountCard } from './AccountCard';

const { bankAccounts, bankAccountsListEmpty } = messages.app;

export function BankAccountsListEmpty({ onAddPress }: { onAddPress: () => void }) {
  const text = useText();
  return (
    <AccountCard>
      <View style={styles.texts}>
        <H4>{text(bankAccountsListEmpty.title)}</H4>
        <PS color={colors.TEXT_GREY_LIGHT}>{text(bankAccountsListEmpty.desc)}</PS>
      </View>
      <Button onPress={onAddPress}>{text(bankAccounts.accounts.addButton)}</Button>
    </AccountCard>
  );
}

const styles = StyleSheet.create({ texts: { gap: sizes.SPACING_XXS } });
