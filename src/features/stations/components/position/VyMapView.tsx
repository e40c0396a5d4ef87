import { useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View, type ColorValue, type StyleProp, type ViewStyle } from 'react-native';
import { useStore } from 'react-redux';
import type { RootState } from '#/app/reducers';
import messages, { useText, type TextDescriptor } from '#/i18n/messages';
import { MapView, type MapHandle, type MapPoint, type MapRegion } from '#/platform/map';
import { getUserLocation } from '#/services/geolocation/getUserLocation';
import { Touchable } from '#/ui/button/Touchable';
import { Icon, type IconName } from '#/ui/picture/Icon';
import { circle } from '#/ui/theme/scaling';
import { centred, colors, SHADOWS_DEPTHS } from '#/ui/theme/theme';
import { selectBestFix } from '../../selectBestFix';
import { useNoPositionNotice } from '../../useNoPositionNotice';

const { positionEditor } = messages.app.stations;
/** In degrees. */
const SPAN = 0.002;
const MOVE = 800;

export type Place = MapPoint & Partial<MapRegion>;

type Props = {
  /** The first view; later ones don't move the map. */
  coords: Place;
  onRegionChanged?: (region: MapRegion) => void;
  onPress?: () => void;
  resetCoords?: MapPoint;
  showResetButton?: boolean;
  showMyPositionButton?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

const regionOf = ({ latitude, longitude, latitudeDelta, longitudeDelta }: Place): MapRegion => ({
  latitude,
  longitude,
  latitudeDelta: latitudeDelta || SPAN,
  longitudeDelta: longitudeDelta || SPAN,
});

/** A map that opens rests about a pixel beside the place that it was given. */
const isAt = (start: MapPoint, region: MapRegion) =>
  Math.abs(region.latitude - start.latitude) < region.latitudeDelta / 150 &&
  Math.abs(region.longitude - start.longitude) < region.longitudeDelta / 150;

/** A map that the user can only pan. */
export function VyMapView({
  coords,
  onRegionChanged,
  onPress,
  resetCoords,
  showResetButton = false,
  showMyPositionButton = false,
  style,
  children,
}: Props) {
  const map = useRef<MapHandle>(null);
  const [start] = useState(() => regionOf(coords));
  const hasMoved = useRef(false);
  const { getState } = useStore<RootState>();
  const tellNoPosition = useNoPositionNotice();

  function rest(region: MapRegion) {
    if (!isAt(start, region)) hasMoved.current = true;
    if (hasMoved.current) onRegionChanged?.(region);
  }

  const show = ({ latitude, longitude }: MapPoint) => map.current?.showRegion(regionOf({ latitude, longitude }), MOVE);

  async function showUser() {
    const fix = await getUserLocation({ showLocationDialog: true }).catch(() => undefined);
    const best = selectBestFix(fix)(getState());
    if (best) show(best.coords);
    else tellNoPosition();
  }

  return (
    <View style={[styles.frame, style]}>
      <MapView
        ref={map}
        testID="create-station-map"
        initialRegion={start}
        isPanOnly
        showsUser
        onRest={rest}
        onPress={onPress}
      >
        {children}
      </MapView>
      {showResetButton && resetCoords && (
        <MapButton
          icon="reset"
          label={positionEditor.reset}
          color={colors.TEXT_BLACK}
          bottom={72}
          onPress={() => show(resetCoords)}
        />
      )}
      {showMyPositionButton && (
        <MapButton
          icon="location"
          label={positionEditor.myPosition}
          color={colors.TEXT_GREEN}
          bottom={16}
          onPress={showUser}
        />
      )}
    </View>
  );
}

type ButtonProps = { icon: IconName; label: TextDescriptor; color: ColorValue; bottom: number; onPress: () => void };

function MapButton({ icon, label, color, bottom, onPress }: ButtonProps) {
  const text = useText();
  return (
    <Touchable accessibilityLabel={text(label)} onPress={onPress} style={[styles.button, { bottom }]}>
      <Icon name={icon} size={24} color={color} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, width: '100%', overflow: 'hidden' },
  button: {
    ...circle(48),
    ...SHADOWS_DEPTHS.low,
    position: 'absolute',
    right: 16,
    ...centred,
    backgroundColor: colors.BACKGROUND_WHITE,
  },
});
