import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View, type FlatList } from 'react-native';
import Animated, { useAnimatedScrollHandler, useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { useDispatch } from 'react-redux';
import { MEADOW, Mist, SAND, Trailhead } from '#/assets/illustrations/journeyScenes';
import messages, { useText } from '#/i18n/messages';
import { useLastGiven } from '#/core/components/useLastGiven';
import { useWindowSize } from '#/platform/windowSize';
import { EmptyState } from '#/ui/layout/EmptyState';
import { ListPlaceholder } from '#/ui/ListPlaceholder';
import { UnseenHeading } from '#/ui/text/UnseenHeading';
import { scale } from '#/ui/theme/scaling';
import { LevelsActions } from '../levelsSlice';
import { generateSegmentsFromLevels, initialRow, type Segment } from '../roadSegments';
import { useLevelStanding } from '../useLevelStanding';
import { CurrentLevelHeaderProgress } from './CurrentLevelHeaderProgress';
import { LevelDetails } from './LevelDetails';
import { RoadSegment } from './RoadSegment';

const ROW = scale(100);
const TOP = scale(160);
const END = scale(48);

/** The journey's road of levels. */
export function Levels({ isVisible = true }: { isVisible?: boolean }) {
  const text = useText();
  const dispatch = useDispatch();
  const { fetched, levels, currentLevel, currentUserXp } = useLevelStanding();
  const segments = generateSegmentsFromLevels(levels, currentLevel);
  const [selected, setSelected] = useState<Segment>();
  const shown = useLastGiven(selected);

  useEffect(() => {
    dispatch(LevelsActions.getLevels({ currentLevel }));
  }, [dispatch, currentLevel]);

  if (!isVisible) return null;
  if (fetched.phase !== 'ready' || !segments.length) {
    return (
      <View style={[styles.tab, styles.centred]}>
        <UnseenHeading title={text(messages.app.journeyTab.title)} />
        <ListPlaceholder {...fetched}>
          <EmptyState title={text(messages.app.history.noContent.title)} />
        </ListPlaceholder>
      </View>
    );
  }
  return (
    <View style={styles.tab}>
      <UnseenHeading title={text(messages.app.journeyTab.title)} />
      <Road
        segments={segments}
        currentLevel={currentLevel}
        onLevelPress={(id) => setSelected(segments.find((one) => one.id === id))}
      />
      <View style={styles.header}>
        <CurrentLevelHeaderProgress />
      </View>
      <LevelDetails
        isVisible={Boolean(selected)}
        data={shown}
        currentXp={currentUserXp}
        currentLevel={currentLevel}
        onClose={() => setSelected(undefined)}
      />
    </View>
  );
}

type RoadProps = { segments: Segment[]; currentLevel: number; onLevelPress: (id: number) => void };

function Road({ segments, currentLevel, onLevelPress }: RoadProps) {
  const { width } = useWindowSize();
  const isAllGreen = segments.every(({ id }) => id <= currentLevel);
  const list = useRef<FlatList<Segment>>(null);
  const [start] = useState({ x: 0, y: initialRow(currentLevel) * ROW });
  const offset = useSharedValue(start.y);
  const follow = useAnimatedScrollHandler(({ contentOffset }) => offset.set(contentOffset.y));
  const fading = useAnimatedStyle(() => ({ opacity: Math.min(offset.value / TOP, 1) }));

  // A browser knows no `contentOffset`.
  useLayoutEffect(() => list.current?.scrollToOffset({ offset: start.y, animated: false }), [start]);

  return (
    <>
      <Animated.FlatList
        ref={list}
        tabIndex={0}
        style={styles.road}
        data={segments}
        keyExtractor={({ id }) => String(id)}
        getItemLayout={(_, index) => ({ index, length: ROW, offset: TOP + index * ROW })}
        initialNumToRender={Math.ceil(start.y / ROW) + 10}
        contentOffset={start}
        bounces={false}
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={follow}
        ListHeaderComponent={<Trailhead width={width} height={TOP} />}
        ListFooterComponent={<Mist width={width} height={END} ground={isAllGreen ? MEADOW : SAND} />}
        renderItem={({ item, index }) => (
          <RoadSegment
            {...item}
            width={width}
            height={ROW}
            index={index}
            isLast={index === segments.length - 1}
            onLevelPress={onLevelPress}
          />
        )}
      />
      <Animated.View style={[styles.band, fading]}>
        <LinearGradient
          colors={[MEADOW, 'rgba(211, 243, 195, 0)']}
          locations={[0.5, 1]}
          style={StyleSheet.absoluteFill}
        />
      </Animated.View>
    </>
  );
}

const styles = StyleSheet.create({
  tab: { flex: 1, backgroundColor: MEADOW },
  centred: { justifyContent: 'center' },
  // Out of the flow, or a stack that is not measured yet lets it grow until there is nothing to scroll.
  road: { position: 'absolute', inset: 0 },
  band: { position: 'absolute', top: 0, width: '100%', height: scale(70), pointerEvents: 'none' },
  header: { position: 'absolute', top: 6, left: 8, right: 16 },
});
