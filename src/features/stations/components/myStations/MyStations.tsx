import { useEffect, useEffectEvent, useRef, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useDispatch } from 'react-redux';
import { STATION_STATUSES } from '#/core/constants';
import type { Fetched } from '#/core/store/useFetched';
import { useSelect } from '#/core/store/useSelect';
import messages, { useText } from '#/i18n/messages';
import { Touchable } from '#/ui/button/Touchable';
import { ListPlaceholder } from '#/ui/ListPlaceholder';
import { Icon } from '#/ui/picture/Icon';
import { H5 } from '#/ui/text/Text';
import { circle } from '#/ui/theme/scaling';
import { colors, inRow, outlined, sizes } from '#/ui/theme/theme';
import { selectIsMyStationsExpanded, selectMyStations } from '../../stationsSelectors';
import { StationsActions } from '../../stationsSlice';
import { MyStationsList, type MyStationsListProps } from './MyStationsList';
import { StationStatusIndicator } from './StationStatusIndicator';

const { bins } = messages.app.myStations;
const HEADER_HEIGHT = 56;
const BODY_HEIGHT = 124;
const SLIDE = 300;
const DOTS = [STATION_STATUSES.PENDING_CUSTOMER, STATION_STATUSES.PENDING];

type Props = Pick<MyStationsListProps, 'showPlusButton' | 'onPlusButtonPress' | 'onStationPress'> & {
  wrapperStyle: StyleProp<ViewStyle>;
  /** How the stations stand. */
  fetched: Fetched;
  /** What the user can do next; the list opens in its place. */
  mapRecycleStationCTA: ReactNode;
  /** That is a strip along the edge. */
  isStrip: boolean;
  isStationsOpen: boolean;
  toggleExpand: () => void;
  onToggleExpand?: (isExpanded: boolean) => void;
};

/** The map's lower edge, where the stations that the user has registered slide open. */
export function MyStations({
  wrapperStyle,
  fetched,
  mapRecycleStationCTA,
  isStrip,
  isStationsOpen,
  toggleExpand,
  onToggleExpand,
  ...list
}: Props) {
  const text = useText();
  const stations = useSelect(selectMyStations);
  const { isExpanded, bodyStyle } = useExpansion(onToggleExpand);

  return (
    <View pointerEvents="box-none" style={[styles.place, isStationsOpen && styles.open, wrapperStyle]}>
      <View pointerEvents="box-none" style={[!isStrip && styles.gap, isStationsOpen && styles.hidden]}>
        {mapRecycleStationCTA}
      </View>
      {isStationsOpen && (
        <View testID="my-stations" style={styles.panel}>
          <Touchable aria-expanded={isExpanded} activeOpacity={1} onPress={toggleExpand} style={styles.header}>
            <View style={styles.title}>
              <H5>{stations.length ? text(bins.title, { count: stations.length }) : text(bins.header)}</H5>
              {DOTS.filter((dot) => stations.some(({ status }) => status === dot)).map((dot) => (
                <StationStatusIndicator key={dot} status={dot} />
              ))}
            </View>
            <Icon name={isExpanded ? 'arrow-down' : 'arrow-up'} size={20} style={styles.arrow} />
          </Touchable>
          <Animated.View style={[styles.body, bodyStyle]}>
            {fetched.phase === 'failed' && !stations.length ? (
              <ListPlaceholder isSmall {...fetched} />
            ) : (
              <MyStationsList
                {...list}
                stations={stations}
                isLoading={fetched.phase === 'awaited'}
                isExpanded={isExpanded}
              />
            )}
          </Animated.View>
        </View>
      )}
    </View>
  );
}

/** Follows the store's flag, but always begins collapsed. */
function useExpansion(onToggleExpand: Props['onToggleExpand']) {
  const dispatch = useDispatch();
  const isExpanded = useSelect(selectIsMyStationsExpanded);
  const height = useSharedValue(0);
  const isNew = useRef(true);

  const apply = useEffectEvent((value: boolean) => {
    dispatch(StationsActions.setIsMyStationsExpanded(value));
    height.set(withTiming(value ? BODY_HEIGHT : 0, { duration: SLIDE }));
    onToggleExpand?.(value);
  });
  useEffect(() => {
    if (!isNew.current) apply(isExpanded);
    else if (isExpanded) apply(false);
    isNew.current = false;
  }, [isExpanded]);

  return { isExpanded, bodyStyle: useAnimatedStyle(() => ({ height: height.value })) };
}

const styles = StyleSheet.create({
  place: { justifyContent: 'flex-end' },
  gap: { marginBottom: 12 },
  hidden: { display: 'none' },
  open: { minHeight: HEADER_HEIGHT + BODY_HEIGHT },
  panel: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    borderTopLeftRadius: sizes.RADIUS_L,
    borderTopRightRadius: sizes.RADIUS_L,
    backgroundColor: colors.BACKGROUND_WHITE,
  },
  header: { height: HEADER_HEIGHT, ...inRow, paddingHorizontal: sizes.SPACING_BASE },
  title: { flex: 1, ...inRow, justifyContent: 'center', gap: 5, paddingLeft: 40 },
  arrow: { ...circle(32), ...outlined },
  body: { overflow: 'hidden' },
});
