import { useState, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { MapCircle, MapMarker, type MapRegion } from '#/platform/map';
import { colors } from '#/ui/theme/theme';
import { isBeyond } from './isBeyond';
import { CentrePin, Pin } from './pins';
import { VyMapView, type Place } from './VyMapView';

/** The map's middle, and whether it lies too far from the start. */
type Render = (state: { coords: Place; error: boolean }) => ReactNode;

type Props = {
  coords: Place;
  /** In metres. */
  maxDistance?: number;
  onCoordChanged?: (region: MapRegion) => void;
  /** Above the map. */
  children?: Render;
  /** Over the map. */
  renderOverlay?: Render;
  styleWrapper?: StyleProp<ViewStyle>;
  showMyPositionButton?: boolean;
  showResetButton?: boolean;
};

/** Places a point: the user moves the map under a fixed pin. */
export function MapViewEdit({
  coords,
  maxDistance,
  onCoordChanged,
  children,
  renderOverlay,
  styleWrapper,
  showMyPositionButton = true,
  showResetButton = true,
}: Props) {
  const [start] = useState(coords);
  const [state, setState] = useState({ coords, error: false });

  function follow(region: MapRegion) {
    setState({ coords: region, error: isBeyond(maxDistance, coords, region) });
    onCoordChanged?.(region);
  }

  return (
    <View style={[styles.fill, styleWrapper]}>
      {children?.(state)}
      <View style={styles.fill}>
        <VyMapView
          coords={start}
          resetCoords={start}
          onRegionChanged={follow}
          showMyPositionButton={showMyPositionButton}
          showResetButton={showResetButton}
        >
          {maxDistance && coords.latitude ? (
            <MapCircle
              centre={coords}
              radius={maxDistance}
              fillColor="rgba(51, 145, 255, 0.15)"
              strokeColor={colors.BORDER_HIGHTLIGHT}
            />
          ) : null}
          {start.latitude ? (
            <MapMarker position={start} look="start">
              <Pin color={colors.MAIN_GRAY_600} />
            </MapMarker>
          ) : null}
        </VyMapView>
        <CentrePin />
        {renderOverlay?.(state)}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1, width: '100%' } });
