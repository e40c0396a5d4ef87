import { Image, Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSelect } from '#/core/store/useSelect';
import { selectProfileImage } from '#/core/user/userSelectors';
import { Icon, type IconName } from '#/ui/picture/Icon';
import { setTestId } from '#/ui/setTestId';
import { FN } from '#/ui/text/Text';
import { colors } from '#/ui/theme/theme';

type Tab = { key: string; label: string; icon: string; type: string; testId: string };

type Props<Entry extends Tab> = { tabs: readonly Entry[]; activeTab: string; onTabPress: (tab: Entry) => void };

/** Stands in for the kit's tab bar, and goes when that arrives. */
export function BottomTabBar<Entry extends Tab>({ tabs, activeTab, onTabPress }: Props<Entry>) {
  const { bottom } = useSafeAreaInsets();
  const picture = useSelect(selectProfileImage);
  return (
    <View style={[styles.bar, { paddingBottom: bottom }]}>
      {tabs.map((tab) => {
        const color = tab.key === activeTab ? colors.TEXT_GREEN : colors.TEXT_GREY_LIGHT;
        return (
          <Pressable key={tab.key} {...setTestId(tab.testId)} onPress={() => onTabPress(tab)} style={styles.tab}>
            {tab.type === 'profile' ? (
              <Image source={picture} style={[styles.picture, { borderColor: color }]} />
            ) : (
              <Icon name={tab.icon as IconName} size={32} color={color} />
            )}
            <FN color={color} numberOfLines={1}>
              {tab.label}
            </FN>
          </Pressable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    borderTopWidth: 1,
    borderTopColor: colors.BORDER_GREY,
    backgroundColor: colors.BACKGROUND_WHITE,
  },
  tab: { flex: 1, alignItems: 'center', paddingVertical: 4 },
  picture: { width: 32, height: 32, borderRadius: 16, borderWidth: 1 },
});
