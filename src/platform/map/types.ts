import type { ReactNode, Ref } from 'react';

export interface MapPoint {
  latitude: number;
  longitude: number;
}

/** A map's middle, and how many degrees it spans. */
export interface MapRegion extends MapPoint {
  latitudeDelta: number;
  longitudeDelta: number;
}

/** Moves the map; durations are in milliseconds. */
export interface MapHandle {
  showRegion(region: MapRegion, duration: number): void;
  /** Until it shows a region of this `longitudeDelta`. A map that the user has turned stays so. */
  zoomTo(centre: MapPoint, longitudeDelta: number, duration: number): void;
}

export interface MapProps {
  ref?: Ref<MapHandle>;
  /** Where the map begins. It shows at least this much. */
  initialRegion: MapRegion;
  minZoom?: number;
  maxZoom?: number;
  /** Whether the phone's own place is marked. */
  showsUser?: boolean;
  /** The map can be moved and marked. */
  onReady?: () => void;
  /** Hears what the map shows whenever it has come to rest, for the first time once it is ready. */
  onRest?: (region: MapRegion) => void;
  /** The user can neither zoom, turn nor tilt it. */
  isPanOnly?: boolean;
  onPress?: () => void;
  testID?: string;
  /** `MapMarker`s and `MapCircle`s, in an order that stays. */
  children?: ReactNode;
}

export interface MapCircleProps {
  centre: MapPoint;
  /** In metres. */
  radius: number;
  fillColor: string;
  strokeColor: string;
}

export interface MapMarkerProps {
  /** Under the marker's middle. */
  position: MapPoint;
  /**
   * Says what the marker looks like. A phone takes a picture of the children and makes a new one only when this text
   * changes; without it the children may move.
   */
  look?: string;
  /** A marker lies over those of a lower layer. */
  layer?: number;
  accessibilityLabel?: string;
  onPress?: () => void;
  children: ReactNode;
}
