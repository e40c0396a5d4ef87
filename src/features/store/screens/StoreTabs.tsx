import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDispatch } from 'react-redux';
import { useWhen } from '#/core/components/useWhen';
import { useSelect } from '#/core/store/useSelect';
import { MainHeaderComponents } from '#/features/dashboard/components/MainHeaderComponents';
import { selectIsProfileRewardsCardShown } from '#/features/household/householdSelectors';
import { HouseholdActions } from '#/features/household/householdSlice';
import { useText } from '#/i18n/messages';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { HorizontalScrollTabBar } from '#/ui/tabs/HorizontalScrollTabBar';
import { colors } from '#/ui/theme/theme';
import { StoreTabContent } from '../components/StoreTabContent';
import { selectStoreTabIds, type StoreTabId } from '../storeSelectors';
import { STORE_TABS } from '../storeTabs';
import { useActiveTab } from '../useActiveTab';

/** The rewards store: the user's balance, a bar of tabs, and the one that is active. */
export function StoreTabs({ setActiveTab }: { setActiveTab?: string }) {
  const dispatch = useDispatch();
  const text = useText();
  const { top } = useSafeAreaInsets();
  const isPromptSeen = useSelect(selectIsProfileRewardsCardShown);
  const tabIds = useSelect(selectStoreTabIds);
  const [activeIndex, setActiveIndex] = useActiveTab(tabIds, setActiveTab);

  useEffect(() => {
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.CLICK_REWARD_TAB_SELECT, { tab: tabIds[activeIndex] });
  }, [tabIds, activeIndex]);

  useWhen(!isPromptSeen, () => dispatch(HouseholdActions.setProfileRewardsCardShown(true)));

  function changeActiveTab(tab: StoreTabId) {
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.CLICK_VIEW_ALL_EXPLORE_TAB, { tab });
    if (tabIds.includes(tab)) setActiveIndex(tabIds.indexOf(tab), tabIds[activeIndex]);
  }

  const tabList = tabIds.map((tabId) => {
    const { label, icon, color } = STORE_TABS[tabId];
    return { tabId, name: text(label), icon, color };
  });

  return (
    <View style={[styles.screen, { paddingTop: top }]}>
      <MainHeaderComponents page="REWARDS" styles={styles.header} />
      <HorizontalScrollTabBar
        tabList={tabList}
        activeIndex={activeIndex}
        onItemPress={(index) => setActiveIndex(index)}
        styleContainer={styles.bar}
      />
      <View style={styles.content}>
        <StoreTabContent tabId={tabIds[activeIndex]} changeActiveTab={changeActiveTab} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.BACKGROUND_WHITE },
  header: { borderBottomWidth: 0 },
  bar: { borderBottomWidth: 1, borderBottomColor: colors.BORDER_GREY },
  content: { flex: 1 },
});
