import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Border } from '../layout/Border';
import type { IconName } from '../picture/Icon';
import { colors, inRow } from '../theme/theme';
import { BottomTab } from './BottomTab';
import { BottomTabProfileImage } from './BottomTabProfileImage';
import { BottomTabRounded } from './BottomTabRounded';
import type { BottomTabType } from './bottomTabs';

const tabKinds = { regular: BottomTab, rounded: BottomTabRounded, profile: BottomTabProfileImage };

type Tab = { key: string; label: string; icon: string; type: BottomTabType; testId?: string };

type Props<Entry extends Tab> = {
  tabs?: readonly Entry[];
  /** The key of the tab in view. */
  activeTab?: string;
  onTabPress: (tab: Entry) => void;
};

/** The strip at the foot of the app that leads to its main parts. */
export function BottomTabBar<Entry extends Tab>({ tabs, activeTab, onTabPress }: Props<Entry>) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.bar, { paddingBottom: bottom }]}>
      <Border />
      {Array.isArray(tabs) && (
        <View role="tablist" style={styles.tabs}>
          {tabs.map((tab: Entry) => {
            const { key, type, icon, ...props } = tab;
            const TabKind = tabKinds[type];
            return (
              <TabKind
                key={key}
                {...props}
                icon={icon as IconName}
                isActive={key === activeTab}
                onPress={() => onTabPress(tab)}
              />
            );
          })}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { width: '100%', alignItems: 'center', backgroundColor: colors.BACKGROUND_WHITE },
  tabs: { width: '100%', ...inRow, paddingTop: 6, paddingBottom: 4 },
});
