import { useDispatch } from 'react-redux';
import { navigate } from '#/core/navigation/navigationService';
import { REDEEM_MONEY_FORM } from '#/core/routes';
import { useFetched } from '#/core/store/useFetched';
import { useSelect } from '#/core/store/useSelect';
import { selectIsPossibleRedeem } from '#/core/user/userSelectors';
import { selectTrustlyInProgress } from '#/features/balance/balanceSelectors';
import { usePullToRefresh } from '#/ui/layout/usePullToRefresh';
import { useRequest } from '#/ui/useRequest';
import { selectBankAccounts, selectIsRefreshing } from '../bankAccountsSelectors';
import { BankAccountsActions } from '../bankAccountsSlice';
import { BankAccountsList } from './BankAccountsList';
import type { WithdrawalMode } from './HeaderComponent';

/** The user's payout accounts: add one, disconnect one, or withdraw to one. */
export function BankAccounts({ type }: { type?: WithdrawalMode }) {
  const dispatch = useDispatch();
  const accounts = useSelect(selectBankAccounts);
  const fetched = useFetched(BankAccountsActions.getAccounts, {
    actionCreator: BankAccountsActions.getAccountsData,
    eachVisit: true,
  });
  const isTrustlyInProgress = useSelect(selectTrustlyInProgress);
  const deletion = useRequest(BankAccountsActions.deleteAccount);
  const mayWithdraw = useSelect(selectIsPossibleRedeem);
  const { refreshControl } = usePullToRefresh(useSelect(selectIsRefreshing), () =>
    fetched.phase === 'ready' ? dispatch(BankAccountsActions.refresh()) : fetched.onRetry(),
  );

  return (
    <BankAccountsList
      data={accounts}
      type={type}
      {...fetched}
      isTrustlyInProgress={isTrustlyInProgress}
      redeemDisabled={!mayWithdraw}
      onDeletePress={({ id }) => deletion.send({ id })}
      onRedeemPress={(target) => navigate(REDEEM_MONEY_FORM, { target })}
      refreshControl={refreshControl}
    />
  );
}
