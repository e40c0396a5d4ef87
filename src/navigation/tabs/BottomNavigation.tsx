import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { TabActions } from '@react-navigation/native';
import { BOTTOM_TAB_BAR_TABS } from '#/core/constants';
import { useText } from '#/i18n/messages';
import { BottomTabBar } from '#/ui/tabBar/BottomTabBar';

type Entry = Pick<(typeof BOTTOM_TAB_BAR_TABS)[number], 'key' | 'stack'>;

/** The bar under every screen of the app. A press on the tab in view starts it afresh. */
export function BottomNavigation({ state, navigation }: BottomTabBarProps) {
  const text = useText();

  const openTab = ({ key, stack }: Entry) => {
    const { index, routes } = navigation.getState();
    const target = routes.find(({ name }) => name === key)?.key;
    if (navigation.emit({ type: 'tabPress', target, canPreventDefault: true }).defaultPrevented) return;
    if (routes[index]?.name === key) navigation.reset({ index: 0, routes: [{ name: stack }] });
    else navigation.dispatch(TabActions.jumpTo(key));
  };

  return (
    <BottomTabBar
      tabs={BOTTOM_TAB_BAR_TABS.map((tab) => ({ ...tab, label: text(tab.label) }))}
      activeTab={state.routes[state.index]!.name}
      onTabPress={openTab}
    />
  );
}
