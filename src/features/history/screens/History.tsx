import { useNavigation, type ParamListBase } from '@react-navigation/native';
import type { StackNavigationProp } from '@react-navigation/stack';
import { useEffect, useLayoutEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { useOnMount } from '#/core/components/useOnMount';
import { ISActions } from '#/core/infiniteScroll/infiniteScrollSlice';
import { useSelect } from '#/core/store/useSelect';
import { useAfter } from '#/core/time/useAfter';
import { isInProgress } from '#/features/balance/balanceSelectors';
import { BalanceActions } from '#/features/balance/balanceSlice';
import messages, { useText } from '#/i18n/messages';
import { colors } from '#/ui/theme/theme';
import { HeaderRightYear, useCurrentYear } from '../components/HeaderRightYear';
import { HistoryAll, STORE_KEY as CONFIRMED_KEY } from '../components/HistoryAll';
import { HistoryPending, STORE_KEY as PENDING_KEY } from '../components/HistoryPending';
import { HistorySummary } from '../components/HistorySummary';
import { Tabs, type TabsHandle } from '../components/Tabs';

const TABS = ['all', 'pending', 'summary'] as const;
const SUMMARY = TABS.indexOf('summary');

/** Lets the screen arrive before its pages move. */
const TAB_DELAY = 100;

type Props = { url?: string; yearSelectorValue?: string; yearSelectorShow?: boolean; yearSelectorEnabled?: boolean };

/** The confirmed and the pending entries of a year, and the totals of all years. */
export function History(params: Props) {
  const navigation = useNavigation<StackNavigationProp<ParamListBase>>();
  const dispatch = useDispatch();
  const text = useText();
  const isBalanceLoading = useSelect(isInProgress);
  const tabs = useRef<TabsHandle>(null);
  const { url, yearSelectorValue, yearSelectorShow, yearSelectorEnabled } = params;
  const currentYear = useCurrentYear();
  const year = yearSelectorValue ?? currentYear;

  function handleTabChange(index: number) {
    if (index === SUMMARY && !isBalanceLoading) dispatch(BalanceActions.getBalance());
    navigation.setParams({ yearSelectorShow: index !== SUMMARY });
  }

  useOnMount(() => navigation.setParams({ yearSelectorShow: true, yearSelectorEnabled: true }));

  const askedTab = TABS.findIndex((key) => url === `history-${key}`);
  useAfter(askedTab > 0, TAB_DELAY, () => {
    tabs.current?.setIndex(askedTab);
    handleTabChange(askedTab);
  });

  useLayoutEffect(() => {
    navigation.setOptions({
      headerRight: () => (
        <HeaderRightYear
          show={yearSelectorShow}
          enabled={yearSelectorEnabled}
          value={year}
          onChange={(chosen) => navigation.setParams({ yearSelectorValue: chosen })}
        />
      ),
    });
  }, [navigation, year, yearSelectorShow, yearSelectorEnabled]);

  useEffect(
    () => () => {
      dispatch(ISActions.cleanIs(CONFIRMED_KEY));
      dispatch(ISActions.cleanIs(PENDING_KEY));
    },
    [dispatch],
  );

  const scenes = {
    all: <HistoryAll year={year} />,
    pending: <HistoryPending year={year} />,
    summary: <HistorySummary />,
  };

  return (
    <View style={styles.screen}>
      <Tabs
        ref={tabs}
        lazy
        routes={TABS.map((key) => ({ key, title: text(messages.app.history.tabs[key].title) }))}
        sceneMap={({ key }) => scenes[key]}
        onIndexChangeFunction={handleTabChange}
        onSwipeStartFunc={() => navigation.setParams({ yearSelectorEnabled: false })}
        onSwipeEndFunc={() => navigation.setParams({ yearSelectorEnabled: true })}
      />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.BACKGROUND_WHITE } });
