import { useEffect, useImperativeHandle, useRef, type ComponentRef } from 'react';
import { StyleSheet } from 'react-native';
import NativeMap, { Circle, Marker, PROVIDER_GOOGLE } from 'react-native-maps';
import type { MapCircleProps, MapMarkerProps, MapProps } from './types';

export type * from './types';

const hide = (featureType: string, elementType?: string) => ({
  featureType,
  ...(elementType && { elementType }),
  stylers: [{ visibility: 'off' }],
});

/** Leaves the ground to the markers. */
const CALM = [hide('administrative', 'geometry'), hide('poi'), hide('road', 'labels.icon'), hide('transit')];

const PAN_ONLY = { zoomEnabled: false, zoomControlEnabled: false, rotateEnabled: false, pitchEnabled: false };

export function MapView({ ref, minZoom, maxZoom, showsUser, isPanOnly, onPress, onReady, onRest, ...props }: MapProps) {
  const map = useRef<NativeMap>(null);
  useImperativeHandle(
    ref,
    () => ({
      showRegion: (region, duration) => map.current?.animateToRegion(region, duration),
      zoomTo: (center, zoom, duration) => map.current?.animateCamera({ center, zoom }, { duration }),
    }),
    [],
  );

  return (
    <NativeMap
      {...props}
      ref={map}
      provider={PROVIDER_GOOGLE}
      customMapStyle={CALM}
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
    />
  );
}

export const MapCircle = ({ centre, ...look }: MapCircleProps) => <Circle {...look} center={centre} strokeWidth={1} />;

const MIDDLE = { x: 0.5, y: 0.5 };

export function MapMarker({ position, look, layer, onPress, children, ...props }: MapMarkerProps) {
  const marker = useRef<ComponentRef<typeof Marker>>(null);
  useEffect(() => {
    if (look !== undefined) marker.current?.redraw();
  }, [look]);

  return (
    <Marker
      {...props}
      ref={marker}
      coordinate={position}
      anchor={MIDDLE}
      tracksViewChanges={look === undefined}
      zIndex={layer}
      tappable={Boolean(onPress)}
      onPress={onPress}
    >
      {children}
    </Marker>
  );
}
