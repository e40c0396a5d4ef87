import { FlashList } from '@shopify/flash-list';
import { useRef, useState, type ReactElement } from 'react';
import { StyleSheet, View, type RefreshControlProps } from 'react-native';
import type { Phase } from '#/core/store/phases';
import { drawnAtOnce } from '#/ui/layout/drawnAtOnce';
import { useKeptScroll } from '#/ui/layout/useKeptScroll';
import { ListPlaceholder } from '#/ui/ListPlaceholder';
import type { BankAccountShape } from '../bankAccountsSlice';
import { AddBankAccountBottomSheet } from './AddBankAccountBottomSheet';
import { BankAccount } from './BankAccount';
import { BankAccountsListEmpty } from './BankAccountsListEmpty';
import { BottomComponentFooter } from './BottomComponentFooter';
import { ConfirmDeletion, type ConfirmDeletionHandle, deleteBankAccountModalAnswers } from './DeleteBankAccountModal';
import { HeaderComponent, type WithdrawalMode } from './HeaderComponent';

type Props = {
  data: BankAccountShape[];
  type?: WithdrawalMode;
  phase: Phase;
  onRetry: () => void;
  isTrustlyInProgress: boolean;
  redeemDisabled: boolean;
  /** Called once the user has confirmed it. The account is shown as leaving until its promise has settled. */
  onDeletePress: (account: BankAccountShape) => Promise<unknown>;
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
  redeemDisabled,
  refreshControl,
  ...row
}: Props) {
  const [isSheetOpen, setIsSheetOpen] = useState(false);
  const [leavingIds, setLeavingIds] = useState<number[]>([]);
  const confirmation = useRef<ConfirmDeletionHandle>(null);
  const openSheet = () => setIsSheetOpen(true);

  async function confirmDeletion(account: BankAccountShape) {
    const answer = await confirmation.current?.wakeUpModalAsync(account);
    if (answer !== deleteBankAccountModalAnswers.DELETE) return;
    setLeavingIds((ids) => [...ids, account.id]);
    await onDeletePress(account);
    setLeavingIds((ids) => ids.filter((id) => id !== account.id));
  }

  function renderItem({ item }: { item: BankAccountShape }) {
    const isLeaving = leavingIds.includes(item.id);
    return (
      <BankAccount
        {...row}
        item={item}
        onDeletePress={confirmDeletion}
        redeemDisabled={redeemDisabled || isLeaving}
        styleWrapper={isLeaving && styles.leaving}
      />
    );
  }

  return (
    <View style={styles.fill}>
      <FlashList
        {...drawnAtOnce}
        {...useKeptScroll('accounts')}
        data={data}
        keyExtractor={({ id }) => String(id)}
        renderItem={renderItem}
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

const styles = StyleSheet.create({ fill: { flex: 1 }, leaving: { opacity: 0.5 } });
