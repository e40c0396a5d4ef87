import { useEffect, useEffectEvent, useRef, useState } from 'react';
import {
  ScrollView,
  StyleSheet,
  View,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { useWindowSize } from '#/platform/windowSize';
import { Touchable } from '../button/Touchable';
import { GradientBox } from '../GradientBox';
import { Icon, type IconName } from '../picture/Icon';
import { PS } from '../text/Text';
import { colors, sizes } from '../theme/theme';

type TabItem = {
  name: string;
  icon: IconName;
  /** Of the strip under the active tab. */
  color: string;
  tabId?: string;
};

const FADE_WIDTH = 35;
const estimateWidth = ({ name }: TabItem) => name.length * 10 + 32;

type Props = {
  tabList?: readonly TabItem[];
  activeIndex?: number;
  onItemPress?: (index: number) => void;
  styleContainer?: StyleProp<ViewStyle>;
};

/** Tabs across the screen, which scroll when their labels need more room. The owner moves the active one. */
export function HorizontalScrollTabBar({ tabList = [], activeIndex = 0, onItemPress, styleContainer }: Props) {
  const strip = useRef<ScrollView>(null);
  const shownIndex = useRef(activeIndex);
  const [isAtEnd, setIsAtEnd] = useState(false);
  const { width: windowWidth } = useWindowSize();
  const availableWidth = windowWidth - 2 * sizes.SPACING_BASE;
  const isScrolling = availableWidth < tabList.reduce((sum, item) => sum + estimateWidth(item), 0);

  const [widths, setWidths] = useState<Record<number, number>>({});
  const startOf = (index: number) => tabList.slice(0, index).reduce((sum, _item, at) => sum + (widths[at] ?? NaN), 0);
  // NaN until the tabs have been measured.
  const start = startOf(activeIndex);
  const end = startOf(activeIndex + 1);

  const follow = useEffectEvent(() => {
    const itemLength = availableWidth / tabList.length;
    const isMovingRight = shownIndex.current < activeIndex;
    const lead = isMovingRight ? 1 : (tabList.length - activeIndex) * itemLength - 20;
    const guess = itemLength * activeIndex - lead;
    // Tabs differ in width: the active one stays whole, and clear of the fade.
    const x = end ? Math.min(Math.max(guess, end + FADE_WIDTH - windowWidth), start) : guess;
    if (isScrolling && (end || shownIndex.current !== activeIndex)) strip.current?.scrollTo({ x: Math.max(0, x) });
    shownIndex.current = activeIndex;
  });
  useEffect(() => follow(), [activeIndex, end]);

  const handleScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    setIsAtEnd(contentOffset.x >= contentSize.width - layoutMeasurement.width - 10);
  };

  if (!tabList.length) return null;
  return (
    <View style={[styles.container, styleContainer]}>
      {isScrolling && !isAtEnd && (
        <GradientBox
          locations={[0, 1]}
          start={{ x: 0, y: 1 }}
          end={{ x: 1, y: 1 }}
          pointerEvents="none"
          style={styles.fade}
        />
      )}
      <ScrollView
        ref={strip}
        horizontal
        role="tablist"
        scrollEnabled={isScrolling}
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={handleScroll}
        contentContainerStyle={!isScrolling && styles.still}
      >
        {tabList.map((item, index) => (
          <Tab
            key={index}
            {...item}
            isActive={index === activeIndex}
            onPress={() => onItemPress?.(index)}
            onWidth={(width) => setWidths((known) => ({ ...known, [index]: width }))}
          />
        ))}
        <View style={styles.spacer} />
      </ScrollView>
    </View>
  );
}

type TabProps = TabItem & { isActive: boolean; onPress: () => void; onWidth: (width: number) => void };

const Tab = ({ name, icon, color, tabId, isActive, onPress, onWidth }: TabProps) => (
  <Touchable
    role="tab"
    aria-selected={isActive}
    testID={tabId}
    accessibilityLabel={name}
    onPress={onPress}
    onLayout={({ nativeEvent }) => onWidth(nativeEvent.layout.width)}
    style={styles.tab}
  >
    <View style={styles.label}>
      <Icon name={icon} size={24} color={isActive ? colors.MAIN_BLACK : colors.TEXT_GREY_LIGHT} />
      <PS numberOfLines={1} style={isActive ? styles.activeName : styles.name}>
        {name}
      </PS>
    </View>
    {isActive && <View style={[styles.strip, { backgroundColor: color }]} />}
  </Touchable>
);

const styles = StyleSheet.create({
  container: { backgroundColor: colors.BACKGROUND_WHITE },
  fade: { position: 'absolute', zIndex: 20, top: 5, right: 0, bottom: 0, width: FADE_WIDTH },
  still: { paddingHorizontal: sizes.SPACING_BASE, paddingVertical: sizes.SPACING_XS },
  spacer: { width: sizes.SPACING_XS },
  tab: { alignItems: 'center' },
  label: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: sizes.SPACING_XXS,
    paddingTop: sizes.SPACING_XS,
    paddingHorizontal: sizes.SPACING_XS,
  },
  name: { lineHeight: 24, color: colors.TEXT_GREY_LIGHT },
  activeName: { lineHeight: 24, paddingBottom: sizes.SPACING_XS },
  strip: { width: '100%', height: 4 },
});
