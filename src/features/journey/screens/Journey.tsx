import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { JourneyTabPicture } from '#/assets/illustrations/journeyScenes';
import { JOURNEY_TABS } from '#/core/constants';
import { Levels } from '#/features/levels/components/Levels';
import messages, { useText } from '#/i18n/messages';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { AnalyticsTouchable } from '#/ui/button/AnalyticsTouchable';
import { useKeptTab } from '#/ui/layout/useKeptScroll';
import { colors } from '#/ui/theme/theme';
import { Challenges } from '../components/Challenges';
import { Missions } from '../components/Missions';
import { Streaks } from '../components/Streaks';

const { CHALLENGES, LEVELS, MISSIONS, STREAKS } = JOURNEY_TABS;

const TABS = [
  { index: CHALLENGES, id: 'challenges', title: messages.app.challenges.screen.title },
  { index: LEVELS, id: 'levels', title: messages.app.journeyTab.title },
  { index: MISSIONS, id: 'missions', title: messages.app.missionsTab.title },
  { index: STREAKS, id: 'streaks', title: messages.app.streaksTab.title },
] as const;

/** The user's choice holds until the screen is opened anew, also by a link that names the same tab as the last one. */
function useActiveTab(asked: number) {
  const { params } = useRoute();
  const [tab, setTab] = useKeptTab(asked);
  const [seen, setSeen] = useState(params);
  if (seen !== params) {
    setSeen(params);
    setTab(asked);
  }
  return [tab, setTab] as const;
}

export function Journey({ activeTab: asked = CHALLENGES }: { activeTab?: number }) {
  const text = useText();
  const { top } = useSafeAreaInsets();
  const [activeTab, setActiveTab] = useActiveTab(asked);
  return (
    <View testID="journeyWrapper" style={styles.screen}>
      <View role="tablist" style={[styles.tabs, { paddingTop: top }]}>
        {TABS.map(({ index, id, title }) => (
          <AnalyticsTouchable
            key={id}
            role="tab"
            accessibilityLabel={text(title)}
            aria-selected={index === activeTab}
            style={styles.tab}
            analyticsEvent={ANALYTICS_EVENTS.JOURNEY_TABS_CLICK}
            analyticsEventPayload={{ tabName: id }}
            onPress={() => setActiveTab(index)}
          >
            <JourneyTabPicture name={id} isActive={index === activeTab} />
          </AnalyticsTouchable>
        ))}
      </View>
      <MountTabComponent activeTabIndex={activeTab} setActiveTabIndex={setActiveTab} />
    </View>
  );
}

type BodyProps = { activeTabIndex: number; setActiveTabIndex: (index: number) => void };

export function MountTabComponent({ activeTabIndex, setActiveTabIndex }: BodyProps) {
  if (activeTabIndex === MISSIONS) return <Missions handleSetActiveTabIndex={setActiveTabIndex} />;
  if (activeTabIndex === CHALLENGES) return <Challenges />;
  return activeTabIndex === STREAKS ? <Streaks /> : <Levels />;
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.BACKGROUND_WHITE },
  tabs: { flexDirection: 'row', justifyContent: 'space-evenly', borderBottomWidth: 1, borderColor: colors.BORDER_GREY },
  tab: { paddingHorizontal: 16, paddingVertical: 10 },
});
