import { useIsFocused, useNavigation, type ParamListBase } from '@react-navigation/native';
import type { StackNavigationProp } from '@react-navigation/stack';
import { useEffect, useEffectEvent } from 'react';
import { useDispatch } from 'react-redux';
import { selectSelectedRewardTab } from '#/core/appSettings/appSettingsSelectors';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { useWhen } from '#/core/components/useWhen';
import { useSelect } from '#/core/store/useSelect';
import { backButton } from '#/platform/backButton';
import { useKeptTab } from '#/ui/layout/useKeptScroll';

type Active = {
  activeId?: string;
  /** The tab with the link that has led here. Back leads there. */
  openedFrom?: string;
};

/** The index of the active tab, which may change as others arrive. It follows what the route and the settings ask for. */
export function useActiveTab(tabIds: readonly string[], setActiveTab?: string) {
  const dispatch = useDispatch();
  const navigation = useNavigation<StackNavigationProp<ParamListBase>>();
  const isFocused = useIsFocused();
  const selectedRewardTab = useSelect(selectSelectedRewardTab);
  const [{ activeId, openedFrom }, setActive] = useKeptTab<Active>({ activeId: tabIds[0] });
  const activeIndex = Math.max(0, tabIds.indexOf(activeId ?? ''));

  // The route's request waits for its tab, unless the user chooses one meanwhile; that of the settings is dropped.
  const byRoute = isFocused && setActiveTab ? tabIds.indexOf(setActiveTab) : -1;
  const bySettings = selectedRewardTab ? tabIds.indexOf(selectedRewardTab) : -1;
  const requested = bySettings >= 0 ? bySettings : byRoute;
  if (requested >= 0 && requested !== activeIndex) setActive({ activeId: tabIds[requested] });

  useEffect(() => {
    if (byRoute >= 0) navigation.setParams({ setActiveTab: undefined });
  }, [navigation, byRoute]);
  useWhen(selectedRewardTab, () => dispatch(AppSettingsActions.setSelectedRewardTab(null)));

  const canReturn = isFocused && openedFrom !== undefined && tabIds.includes(openedFrom);
  const returnToLink = useEffectEvent(() => {
    setActive({ activeId: openedFrom });
    return true;
  });
  useEffect(() => (canReturn ? backButton.subscribe(() => returnToLink()) : undefined), [canReturn]);

  function choose(index: number, openedFrom?: string) {
    setActive({ activeId: tabIds[index], openedFrom });
    if (setActiveTab) navigation.setParams({ setActiveTab: undefined });
  }
  return [activeIndex, choose] as const;
}
