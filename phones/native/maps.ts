// Follows RNMapsGoogleMapView.mm, AIRGoogleMap.mm, AIRGoogleMapMarker.m, Differentiator.cpp, MapMarker.java
// Follows AIRGoogleMapCircleManager.m, AIRMapCircleManager.m
import type { PartContext } from '.';
import type { Point } from './location';
import { withInner, type ViewNode } from './views';

type Camera = { center: Point; zoom?: number; altitude?: number };
type Region = Point & { latitudeDelta: number; longitudeDelta: number };

const CIRCLE = {
  NativeProps: {
    ...{ center: 'CLLocationCoordinate2D', radius: 'double' },
    ...{ fillColor: 'UIColor', strokeColor: 'UIColor', strokeWidth: 'double' },
  },
};
/** On an iPhone these are still views of the older kind. */
export const OLDER_MAP_VIEWS = { AIRGoogleMapCircle: CIRCLE, AIRMapCircle: CIRCLE };

const isMap = ({ viewName }: ViewNode) => /^RNMaps\w*MapView$/.test(viewName);
const isMarker = ({ viewName }: ViewNode) => /^RNMaps\w*Marker$/.test(viewName);
/** Google's map on an iPhone draws a marker only when it is told to, and lets taps through one. */
const isGooglesOnIphone = ({ viewName }: ViewNode) => viewName === 'RNMapsGoogleMarker';

/** React Native sorts the views of a parent by this. */
const orderOf = ({ props }: ViewNode) => (props.position === 'static' ? 0 : Number(props.zIndex ?? 0));

/** Those that React Native puts into their parent: new ones, and most that have changed places with others. */
function findInserted(before: number[], now: number[]) {
  const inserted = new Set<number>();
  let next = 0;
  for (const tag of now) {
    while (next < before.length && (inserted.has(before[next]!) || !now.includes(before[next]!))) next++;
    if (before[next] === tag) next++;
    else inserted.add(tag);
  }
  return inserted;
}

/** The maps: what part of the world each shows, and its markers, at their places and as they are pressed. */
export function createMaps({ phone: { hasGoogle }, views, clock }: PartContext) {
  const regions = new Map<number, Region>();
  /** What each holds, from back to front. */
  const markers = new Map<number, number[]>();
  /** The markers of which their map has a picture. */
  const drawn = new Set<number>();

  /** How many points of a map show a degree to the east, and one to the north. */
  function scaleOf(map: ViewNode) {
    const { latitude, latitudeDelta, longitudeDelta } = regions.get(map.tag)!;
    const { width, height } = views.boundsOf(map);
    const flat = Math.cos((latitude * Math.PI) / 180);
    const east = Math.min(width / longitudeDelta, (height * flat) / latitudeDelta);
    return { east, north: east / flat };
  }
  function pointOf(map: ViewNode, { latitude, longitude }: Point) {
    const middle = regions.get(map.tag)!;
    const { width, height } = views.boundsOf(map);
    const { east, north } = scaleOf(map);
    return {
      x: width / 2 + (longitude - middle.longitude) * east,
      y: height / 2 - (latitude - middle.latitude) * north,
    };
  }

  function place(map: ViewNode) {
    // All before the first one moves: who asks for a place after a change has the whole screen laid out.
    const places = map.children.filter(isMarker).map((marker) => {
      return { marker, ...pointOf(map, marker.props.coordinate as Point) };
    });
    for (const { marker, x, y } of places) {
      views.change(marker.tag, {
        position: 'absolute',
        left: x,
        top: y,
        transform: [{ translateX: '-50%' }, { translateY: '-50%' }],
        opacity: drawn.has(marker.tag) ? 1 : 0,
        pointerEvents: isGooglesOnIphone(marker) && !marker.props.tappable ? 'none' : 'auto',
      });
    }
  }
  const placeAll = () =>
    views
      .all()
      .filter((view) => isMap(view) && regions.has(view.tag))
      .forEach(place);

  /** What React has done reaches the map. */
  function onMount() {
    for (const map of views.all().filter(isMap)) {
      const inside = [...map.children].sort((one, other) => orderOf(one) - orderOf(other));
      const tags = inside.map(({ tag }) => tag);
      // Without Google's services none gets ready.
      if (hasGoogle && !markers.has(map.tag)) {
        show(map, map.props.initialRegion as Region);
        views.tell(map, 'topMapReady', {});
      }
      const inserted = findInserted(markers.get(map.tag) ?? [], tags);
      markers.set(map.tag, tags);
      for (const marker of inside.filter(({ tag }) => inserted.has(tag))) {
        if (isGooglesOnIphone(marker) && !marker.props.tracksViewChanges) drawn.delete(marker.tag);
        else drawn.add(marker.tag);
      }
    }
    placeAll();
  }

  function show(map: ViewNode, region: Region, duration = 0) {
    clock.add(() => {
      regions.set(map.tag, region);
      placeAll();
      const { width, height } = views.boundsOf(map);
      const { east, north } = scaleOf(map);
      views.tell(map, 'topRegionChangeComplete', {
        region: { ...region, latitudeDelta: height / north, longitudeDelta: width / east },
      });
    }, duration);
  }

  return {
    modules: {
      RNMapsAirModule: {
        getCamera: async (tag: number) => {
          const zoom = Math.log2(scaleOf(views.all().find((view) => view.tag === tag)!).east);
          return { zoom, altitude: 2 ** -zoom };
        },
        getMapBoundaries: async (tag: number) => {
          const map = views.all().find((view) => view.tag === tag)!;
          const { longitude } = regions.get(tag)!;
          const half = views.boundsOf(map).width / scaleOf(map).east / 2;
          return { northEast: { longitude: longitude + half }, southWest: { longitude: longitude - half } };
        },
        getPointForCoordinate: async (tag: number, coordinate: Point) =>
          pointOf(
            views.all().find((view) => view.tag === tag)!,
            coordinate,
          ),
      },
    },
    commands: {
      animateToRegion: (map: ViewNode, region: string, duration: number) =>
        show(map, JSON.parse(region) as Region, duration),
      animateCamera(map: ViewNode, camera: string, duration: number) {
        const { center, altitude = 1, zoom = -Math.log2(altitude) } = JSON.parse(camera) as Camera;
        const longitudeDelta = views.boundsOf(map).width / 2 ** zoom;
        show(map, { ...center, longitudeDelta, latitudeDelta: 0 }, duration);
      },
      redraw: ({ tag }: ViewNode) =>
        clock.add(() => {
          drawn.add(tag);
          placeAll();
        }),
    },
    onMount,
    onEvent(view: ViewNode, event: string) {
      if (event !== 'onTouchEnd') return;
      const marker = views.all().find((one) => isMarker(one) && withInner([one]).some(({ tag }) => tag === view.tag));
      if (marker) views.tell(marker, 'topPress', { coordinate: marker.props.coordinate });
    },
  };
}
