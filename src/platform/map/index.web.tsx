import 'leaflet/dist/leaflet.css';
import './map.css';
import type * as Leaflet from 'leaflet';
import {
  createContext,
  use,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
  useState,
  type ContextType,
  type CSSProperties,
} from 'react';
import { createPortal } from 'react-dom';
import { colors } from '#/assets/colors';
import { location } from '../location';
import type { MapCircleProps, MapMarkerProps, MapPoint, MapProps, MapRegion } from './types';

export type * from './types';

/** Any map service with tiles of the usual kind; by default the one that serves the page. */
const TILES = process.env.EXPO_PUBLIC_MAP_TILES || `${process.env.EXPO_PUBLIC_HOST || ''}/tiles/{z}/{x}/{y}`;

const MapContext = createContext<{ leaflet: typeof Leaflet; map: Leaflet.Map } | null>(null);

const boundsOf = ({ latitude, longitude, latitudeDelta, longitudeDelta }: MapRegion): [number, number][] => [
  [latitude - latitudeDelta / 2, longitude - longitudeDelta / 2],
  [latitude + latitudeDelta / 2, longitude + longitudeDelta / 2],
];

function regionOf(map: Leaflet.Map): MapRegion {
  const { lat: latitude, lng: longitude } = map.getCenter();
  const bounds = map.getBounds();
  return {
    latitude,
    longitude,
    latitudeDelta: bounds.getNorth() - bounds.getSouth(),
    longitudeDelta: bounds.getEast() - bounds.getWest(),
  };
}

const PAN_ONLY = { scrollWheelZoom: false, doubleClickZoom: false, touchZoom: false, boxZoom: false, zoomDelta: 0 };

export function MapView({
  ref,
  initialRegion,
  minZoom,
  maxZoom,
  showsUser,
  isPanOnly,
  onPress,
  onReady,
  onRest,
  testID,
  children,
}: MapProps) {
  const frame = useRef<HTMLDivElement>(null);
  const [opened, setOpened] = useState<ContextType<typeof MapContext>>(null);
  const map = opened?.map;

  useImperativeHandle(ref, () => ({
    showRegion: (region, duration) => map?.flyToBounds(boundsOf(region), { duration: duration / 1000 }),
    zoomTo({ latitude, longitude }, longitudeDelta, duration) {
      if (!map) return;
      const levels = Math.log2(regionOf(map).longitudeDelta / longitudeDelta);
      map.flyTo([latitude, longitude], map.getZoom() + levels, { duration: duration / 1000 });
    },
  }));

  const rest = useEffectEvent((moved: Leaflet.Map) => onRest?.(regionOf(moved)));
  const press = useEffectEvent(() => onPress?.());
  const begin = useEffectEvent((opening: Leaflet.Map) =>
    opening.fitBounds(boundsOf(initialRegion), { animate: false }),
  );
  const open = useEffectEvent((element: HTMLElement) => {
    // eslint-disable-next-line @typescript-eslint/no-require-imports -- it asks for a page as soon as it loads
    const leaflet = require('leaflet') as typeof Leaflet;
    const limits = { minZoom, maxZoom };
    const created = new leaflet.Map(element, {
      ...limits,
      ...(isPanOnly && PAN_ONLY),
      zoomSnap: 0,
      zoomControl: false,
      attributionControl: false,
    });
    begin(created.addLayer(new leaflet.TileLayer(TILES, limits)));
    setOpened({ leaflet, map: created });
    onReady?.();
    rest(created);
    // A drag that ends over a disabled button would go on, for the browser tells nobody of it.
    const hold = ({ pointerId }: PointerEvent) => element.setPointerCapture(pointerId);
    created.on('dragstart', () => element.addEventListener('pointermove', hold, { once: true }));
    return created.on('moveend', () => rest(created)).on('click', () => press());
  });

  useEffect(() => {
    const element = frame.current;
    if (!element) return;
    const created = open(element);
    // Under another screen the frame has no size. The map keeps its last one, without which it could not move.
    let hasBegun = element.clientHeight > 0;
    const resizing = new ResizeObserver(() => {
      if (!element.clientHeight) return;
      created.invalidateSize();
      if (!hasBegun) begin(created);
      hasBegun = true;
    });
    resizing.observe(element);
    return () => {
      resizing.disconnect();
      // The end of a zoom that is still running would look for the map's parts.
      Object.assign(created, { _animatingZoom: false });
      created.remove();
    };
  }, []);

  return (
    <div ref={frame} data-testid={testID} style={styles.map}>
      {opened && (
        <MapContext value={opened}>
          {showsUser && <UserDot />}
          {children}
        </MapContext>
      )}
    </div>
  );
}

export function MapCircle({ centre: { latitude, longitude }, radius, fillColor, strokeColor }: MapCircleProps) {
  const { leaflet, map } = use(MapContext)!;
  useEffect(() => {
    const look = { radius, fillColor, fillOpacity: 1, color: strokeColor, weight: 1, interactive: false };
    // Drawn well beyond the view, so that a drag uncovers no gap.
    const renderer = new leaflet.SVG({ padding: 1 });
    const circle = new leaflet.Circle([latitude, longitude], { ...look, renderer }).addTo(map);
    return () => [circle, renderer].forEach((layer) => layer.remove());
  }, [leaflet, map, latitude, longitude, radius, fillColor, strokeColor]);
  return null;
}

function UserDot() {
  const [place, setPlace] = useState<MapPoint>();
  useEffect(
    () =>
      location.watch(
        { enableHighAccuracy: true },
        ({ coords }) => setPlace(coords),
        () => undefined,
      ),
    [],
  );
  return (
    place && (
      <MapMarker position={place} layer={-1}>
        <div data-testid="user-place" style={styles.dot} />
      </MapMarker>
    )
  );
}

const ABOVE_LOWER_LAYERS = 10_000;

export function MapMarker({
  position: { latitude, longitude },
  layer = 0,
  accessibilityLabel,
  onPress,
  children,
}: MapMarkerProps) {
  const { leaflet, map } = use(MapContext)!;
  const [frame] = useState(() => document.createElement('div'));
  const isButton = Boolean(onPress);
  const press = useEffectEvent(() => onPress?.());

  const [marker] = useState(
    () =>
      new leaflet.Marker([latitude, longitude], {
        icon: new leaflet.DivIcon({ html: frame, className: 'map-marker', iconSize: undefined }),
        interactive: isButton,
        keyboard: isButton,
      }),
  );

  useEffect(() => {
    const pressByKey = ({ originalEvent }: Leaflet.LeafletKeyboardEvent) => {
      if (!['Enter', ' '].includes(originalEvent.key)) return;
      originalEvent.preventDefault();
      press();
    };
    marker.on({ click: () => press(), keydown: pressByKey }).addTo(map);
    return () => {
      marker.off().remove();
    };
  }, [map, marker]);

  useEffect(() => {
    marker.setLatLng([latitude, longitude]).setZIndexOffset(layer * ABOVE_LOWER_LAYERS);
  }, [marker, latitude, longitude, layer]);

  useEffect(() => {
    if (accessibilityLabel) marker.getElement()?.setAttribute('aria-label', accessibilityLabel);
  }, [marker, accessibilityLabel]);

  return createPortal(children, frame);
}

const styles = {
  /** Under everything else of the screen, and calm while there are no tiles. */
  map: { position: 'absolute', inset: 0, zIndex: 0, backgroundColor: colors.BACKGROUND_BEIGE },
  dot: {
    width: 18,
    height: 18,
    boxSizing: 'border-box',
    border: `3px solid ${colors.MAIN_WHITE}`,
    borderRadius: '50%',
    backgroundColor: colors.MAIN_BLUE_200,
    boxShadow: '0 1px 4px rgba(16, 19, 24, 0.4)',
  },
} satisfies Record<string, CSSProperties>;
