import { createContext, use, useEffect, useImperativeHandle, useRef, useState, type ComponentRef } from 'react';
import { Platform, StyleSheet } from 'react-native';
import NativeMap, { Circle, Marker, PROVIDER_GOOGLE } from 'react-native-maps';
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

type Button = { position: MapPoint; press: () => void };

/** Android lets no tap through a marker, so one that can't be pressed hands it to the nearest that can. */
const ButtonsContext = createContext<{ buttons: Set<Button>; pressUnder: (place: MapPoint) => void } | null>(null);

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
      zoomTo: (center, zoom, duration) => map.current?.animateCamera({ center, zoom }, { duration }),
    }),
    [],
  );

  const [buttons] = useState(() => new Set<Button>());
  async function pressUnder(place: MapPoint) {
    const pointOf = (position: MapPoint) => map.current!.pointForCoordinate(position);
    const tap = await pointOf(place);
    const reached = await Promise.all(
      [...buttons].map(async ({ position, press }) => {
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
      provider={PROVIDER_GOOGLE}
      customMapStyle={CALM}
      userInterfaceStyle="light"
      minZoomLevel={minZoom}
      maxZoomLevel={maxZoom}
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

export function MapMarker({ position, look, layer, onPress, children, ...props }: MapMarkerProps) {
  const marker = useRef<ComponentRef<typeof Marker>>(null);
  useEffect(() => {
    const redraw = () => marker.current?.redraw();
    if (look !== undefined) return redraw();
    // Android doesn't see that a drawing moves.
    if (!isAndroid) return;
    const timer = setInterval(redraw, FRAME);
    return () => clearInterval(timer);
  }, [look]);

  const { buttons, pressUnder } = use(ButtonsContext)!;
  useEffect(() => {
    if (!onPress) return;
    const button = { position, press: onPress };
    buttons.add(button);
    return () => void buttons.delete(button);
  }, [buttons, position, onPress]);

  return (
    <Marker
      {...props}
      ref={marker}
      coordinate={position}
      anchor={MIDDLE}
      tracksViewChanges={look === undefined}
      zIndex={layer}
      tappable={Boolean(onPress)}
      onPress={onPress ?? (() => pressUnder(position))}
    >
      {children}
    </Marker>
  );
}
