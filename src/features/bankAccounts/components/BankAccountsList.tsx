import { FlashList } from '@shopify/flash-list';
import { useRef, useState, type ReactElement } from 'react';
import { StyleSheet, View, type RefreshControlProps } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { Loader } from '#/ui/Loader';
import { colors, sizes } from '#/ui/theme/theme';
import type { BankAccountShape } from '../bankAccountsSlice';
import { AddBankAccountBottomSheet } from './AddBankAccountBottomSheet';
import { BankAccount } from './BankAccount';
import { BankAccountsListEmpty } from './BankAccountsListEmpty';
import { BottomComponentFooter } from './BottomComponentFooter';
import { ConfirmDeletion, deleteBankAccountModalAnswers, type DeleteConfirmation } from './DeleteBankAccountModal';
import { HeaderComponent, type WithdrawalMode } from './HeaderComponent';

type Props = {
  data: BankAccountShape[];
  type?: WithdrawalMode;
  isLoading: boolean;
  isTrustlyInProgress: boolean;
  redeemDisabled: boolean;
  /** Called once the user has confirmed it. */
  onDeletePress: (account: BankAccountShape) => void;
  onRedeemPress: (account: BankAccountShape) => void;
  refreshControl: ReactElement<RefreshControlProps>;
};

export function BankAccountsList({
  data,
  type,
  isLoading,
  isTrustlyInProgress,
  onDeletePress,
  refreshControl,
  ...row
}: Props) {
  const text = useText();
  const [isSheetOpen, setIsSheetOpen] = useState(false);
  const confirmation = useRef<DeleteConfirmation>(null);
  const openSheet = () => setIsSheetOpen(true);

  async function confirmDeletion(account: BankAccountShape) {
    const answer = await confirmation.current?.wakeUpModalAsync(account);
    if (answer === deleteBankAccountModalAnswers.DELETE) onDeletePress(account);
  }

  return (
    <View style={styles.fill}>
      <FlashList
        data={data}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => <BankAccount {...row} item={item} onDeletePress={confirmDeletion} />}
        maintainVisibleContentPosition={{ disabled: true }}
        refreshControl={refreshControl}
        ListHeaderComponent={<HeaderComponent type={type} />}
        ListEmptyComponent={
          isLoading ? (
            <Loader
              aria-label={text(messages.app.transactionReceipt.header.bankAccount)}
              color={colors.TEXT_BLACK}
              style={styles.loader}
            />
          ) : (
            <BankAccountsListEmpty onAddPress={openSheet} />
          )
        }
        ListFooterComponent={
          <BottomComponentFooter
            hasPlaceholder={isTrustlyInProgress && type === 'trustly'}
            isEmpty={!data.length}
            onAddPress={openSheet}
          />
        }
      />
      <AddBankAccountBottomSheet isOpen={isSheetOpen} onClose={() => setIsSheetOpen(false)} />
      <ConfirmDeletion ref={confirmation} />
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 }, loader: { padding: sizes.SPACING_XL } });
