import { createContext, use, useEffect, useImperativeHandle, useRef, useState, type ComponentRef } from 'react';
import { Platform, StyleSheet, UIManager, View } from 'react-native';
import NativeMap, { Circle, Marker, PROVIDER_DEFAULT, PROVIDER_GOOGLE } from 'react-native-maps';
import type { MapCircleProps, MapMarkerProps, MapPoint, MapProps } from './types';

export type * from './types';

const hide = (featureType: string, elementType?: string) => ({
  featureType,
  ...(elementType && { elementType }),
  stylers: [{ visibility: 'off' }],
});

/** Leaves the ground to the markers. */
const CALM = [hide('administrative', 'geometry'), hide('poi'), hide('road', 'labels.icon'), hide('transit')];

const isAndroid = Platform.OS === 'android';

/** An iPhone has Apple's map where the app is built without a key for Google's. */
const isAppleMap = !isAndroid && !UIManager.hasViewManagerConfig('AIRGoogleMap');

/** At each of Apple's zooms the world is twice as wide. */
const ZOOM_OFFSET = isAppleMap ? -1 : 0;

type Button = { position: MapPoint; layer: number; press: () => void };

/** Android and Apple let no tap through a marker, so one that can't be pressed hands it to the nearest under it. */
const ButtonsContext = createContext<{
  buttons: Set<Button>;
  pressUnder: (place: MapPoint, layer: number) => void;
} | null>(null);

/** A marker's, in points. */
const RADIUS = 24;

/** Between two pictures of a marker that moves, in milliseconds. */
const FRAME = 50;

const PAN_ONLY = { zoomEnabled: false, zoomControlEnabled: false, rotateEnabled: false, pitchEnabled: false };

export function MapView({
  ref,
  minZoom,
  maxZoom,
  showsUser,
  isPanOnly,
  onPress,
  onReady,
  onRest,
  children,
  ...props
}: MapProps) {
  const map = useRef<NativeMap>(null);
  useImperativeHandle(
    ref,
    () => ({
      showRegion: (region, duration) => map.current?.animateToRegion(region, duration),
      async zoomTo(center, longitudeDelta, duration) {
        const shown = map.current!;
        const [camera, { northEast, southWest }] = await Promise.all([shown.getCamera(), shown.getMapBoundaries()]);
        const { altitude = 0, zoom = 0 } = camera;
        const share = longitudeDelta / (northEast.longitude - southWest.longitude);
        // Apple's map has no zoom.
        const distance = isAppleMap ? { altitude: altitude * share } : { zoom: zoom - Math.log2(share) };
        map.current?.animateCamera({ center, ...distance }, { duration });
      },
    }),
    [],
  );

  const [buttons] = useState(() => new Set<Button>());
  async function pressUnder(place: MapPoint, ownLayer: number) {
    const pointOf = (position: MapPoint) => map.current!.pointForCoordinate(position);
    const tap = await pointOf(place);
    const under = [...buttons].filter(({ layer }) => layer <= ownLayer);
    const reached = await Promise.all(
      under.map(async ({ position, press }) => {
        const { x, y } = await pointOf(position);
        return { distance: Math.hypot(x - tap.x, y - tap.y), press };
      }),
    );
    const [nearest] = reached.sort((one, other) => one.distance - other.distance);
    if (nearest && nearest.distance <= RADIUS) nearest.press();
  }

  return (
    <NativeMap
      {...props}
      ref={map}
      provider={isAppleMap ? PROVIDER_DEFAULT : PROVIDER_GOOGLE}
      customMapStyle={CALM}
      showsPointsOfInterests={false}
      userInterfaceStyle="light"
      minZoomLevel={minZoom && minZoom + ZOOM_OFFSET}
      maxZoomLevel={maxZoom && maxZoom + ZOOM_OFFSET}
      showsUserLocation={showsUser}
      showsMyLocationButton={false}
      toolbarEnabled={false}
      {...(isPanOnly && PAN_ONLY)}
      onPress={() => onPress?.()}
      onMapReady={() => onReady?.()}
      onRegionChangeComplete={(region) => onRest?.(region)}
      style={StyleSheet.absoluteFill}
    >
      <ButtonsContext value={{ buttons, pressUnder }}>{children}</ButtonsContext>
    </NativeMap>
  );
}

export const MapCircle = ({ centre, ...look }: MapCircleProps) => <Circle {...look} center={centre} strokeWidth={1} />;

const MIDDLE = { x: 0.5, y: 0.5 };

export function MapMarker({ position, look, layer = 0, onPress, children, ...props }: MapMarkerProps) {
  const marker = useRef<ComponentRef<typeof Marker>>(null);
  useEffect(() => {
    const redraw = () => marker.current?.redraw();
    if (look !== undefined) {
      // By then it is on the map, and its views are drawn.
      const frame = requestAnimationFrame(redraw);
      return () => cancelAnimationFrame(frame);
    }
    // Android doesn't see that a drawing moves.
    if (!isAndroid) return;
    const timer = setInterval(redraw, FRAME);
    return () => clearInterval(timer);
  }, [look]);

  const { buttons, pressUnder } = use(ButtonsContext)!;
  useEffect(() => {
    if (!onPress) return;
    const button = { position, layer, press: onPress };
    buttons.add(button);
    return () => void buttons.delete(button);
  }, [buttons, position, layer, onPress]);

  return (
    <Marker
      {...props}
      ref={marker}
      coordinate={position}
      anchor={MIDDLE}
      tracksViewChanges={look === undefined}
      zIndex={layer}
      tappable={Boolean(onPress)}
      onPress={onPress ?? (() => pressUnder(position, layer))}
      style={styles.marker}
    >
      {/* An iPhone gives a marker the size of the first view in it. */}
      <View collapsable={false}>{children}</View>
    </Marker>
  );
}

const styles = StyleSheet.create({
  /**
   * React Native orders views by their layer, but for static ones. It takes those that come to lie over another out of
   * the map and puts them back, and Google's map on an iPhone then has no picture of them.
   */
  marker: { position: 'static', alignSelf: 'flex-start' },
});
