import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { Touchable } from '../button/Touchable';
import { H5 } from '../text/Text';
import { useTitleCaseStyle } from '../text/useTitleCaseStyle';
import { centred, colors, sizes } from '../theme/theme';
import type { TabBarProps } from './TabView';

/** The tabs over the pages of a `TabView`, with a strip that moves along with them. */
export function TabBarCustom({ routes, index, onIndexChange, position }: TabBarProps) {
  const titleCase = useTitleCaseStyle();
  const share = 100 / routes.length;
  const place = useAnimatedStyle(() => ({ left: `${position.value * share}%` }));
  return (
    <View role="tablist" style={styles.bar}>
      {routes.map(({ key, title }, tab) => (
        <Touchable
          key={key}
          role="tab"
          aria-selected={tab === index}
          onPress={() => onIndexChange(tab)}
          style={styles.tab}
        >
          <H5 color={tab === index ? colors.TEXT_GREEN : colors.TEXT_GREY_LIGHT} style={[styles.title, titleCase]}>
            {title}
          </H5>
        </Touchable>
      ))}
      <Animated.View pointerEvents="none" style={[styles.indicator, { width: `${share}%` }, place]} />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', backgroundColor: colors.BACKGROUND_WHITE },
  tab: { flex: 1, ...centred, padding: sizes.SPACING_S },
  title: { textAlign: 'center' },
  indicator: { position: 'absolute', bottom: 0, height: 4, backgroundColor: colors.BACKGROUND_GREEN_MEDIUM },
});
