import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { selectIsAuthSuccess } from '#/core/app/appSelectors';
import { AppActions } from '#/core/app/appSlice';
import { selectIsAwayOrOffline, useFetched } from '#/core/store/useFetched';
import { useSelect } from '#/core/store/useSelect';
import { inRefresh } from '#/features/balance/balanceSelectors';
import { BalanceActions } from '#/features/balance/balanceSlice';
import { BrandsActions } from '#/features/brands/brandsSlice';
import { ChallengeActions } from '#/features/challenges/challengesSlice';
import { selectIsGettingStartedAchieved } from '#/features/challenges/combinedSelectors';
import { LotteryActions } from '#/features/challenges/lotteriesSlice';
import { HouseholdActions } from '#/features/household/householdSlice';
import { isIos } from '#/services/deviceInfo';
import { usePullToRefresh } from '#/ui/layout/usePullToRefresh';
import { colors } from '#/ui/theme/theme';

/** Loads what the dashboard shows, and gives the control that loads it again. */
export function useDashboardData() {
  const dispatch = useDispatch();
  const hasToken = useSelect(selectIsAuthSuccess);
  const isAchieved = useSelect(selectIsGettingStartedAchieved);

  useFetched(BrandsActions.getBrands, { actionCreator: BrandsActions.getBrandsData });

  // Another tab's bell puts the dashboard below the news, whose reader must not get a dot for them.
  const isAwayOrOffline = useSelector(selectIsAwayOrOffline);
  const isSeen = useIsFocused() && !isAwayOrOffline;
  useEffect(() => {
    if (hasToken && isSeen) dispatch(AppActions.getLatestNewsForRedDot());
  }, [dispatch, hasToken, isSeen, isAchieved]);

  function refresh() {
    dispatch(BalanceActions.refresh());
    dispatch(HouseholdActions.getHouseholdAccounts());
    dispatch(ChallengeActions.getChallenges());
    dispatch(LotteryActions.getActiveLotteries());
  }
  return usePullToRefresh(useSelect(inRefresh), refresh, isIos() ? colors.TEXT_WHITE : colors.TEXT_GREEN);
}
