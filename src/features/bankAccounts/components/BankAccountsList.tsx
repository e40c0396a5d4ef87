import { FlashList } from '@shopify/flash-list';
import { useRef, useState, type ReactElement } from 'react';
import { StyleSheet, View, type RefreshControlProps } from 'react-native';
import type { Phase } from '#/core/store/phases';
import { ListPlaceholder } from '#/ui/ListPlaceholder';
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
  phase: Phase;
  onRetry: () => void;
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
  phase,
  onRetry,
  isTrustlyInProgress,
  onDeletePress,
  refreshControl,
  ...row
}: Props) {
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
          <ListPlaceholder phase={phase} onRetry={onRetry}>
            <BankAccountsListEmpty onAddPress={openSheet} />
          </ListPlaceholder>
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

const styles = StyleSheet.create({ fill: { flex: 1 } });
