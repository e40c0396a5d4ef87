import { memo, useState } from 'react';
import { StyleSheet } from 'react-native';
import type { ScanRecord } from '#/api/records/scan';
import type { Station } from '#/api/records/station';
import type { RegisterStationInfo } from '#/api/records/stationKind';
import { MapMarker } from '#/platform/map';
import { usePress } from '#/ui/button/usePress';
import { Image } from '#/ui/picture/Image';
import { circle } from '#/ui/theme/scaling';
import { isCluster, type MarkerEntry } from '../map/clusterStations';
import { takesPackage } from '../../sortRecyclingBagItemsByMaterial';
import { MarkerDisc } from './MarkerDisc';
import { StationDrawing } from './StationDrawing';
import { getIconKey, getIconKeyNotActive } from './stationIcons';
import { VyStationsClusterMarker } from './VyStationsClusterMarker';

const SIZE = 48;
const SIZE_IN_VIEW = 52;

/** A station has 0, the one whose card is in view 1, and the user 2. */
const CLUSTER_LAYER = 3;

export type StationMapMarkerProps = {
  marker: MarkerEntry;
  onPress: (marker: MarkerEntry) => void;
  isNearest: boolean;
  /** A search is on, and only the station that it finds counts. */
  isNotActiveMarkers: boolean;
  recyclingBag: ScanRecord[];
  viewedStationCard?: Station;
  stationsInfo?: RegisterStationInfo[];
};

/** A cluster, or a station as its kind draws itself, or as the app draws it. */
export const StationMapMarker = memo(function StationMapMarker({
  marker,
  onPress,
  isNearest,
  isNotActiveMarkers,
  recyclingBag,
  viewedStationCard,
  stationsInfo = [],
}: StationMapMarkerProps) {
  const [loadedIcon, setLoadedIcon] = useState<string>();
  const [longitude, latitude] = marker.geometry.coordinates as [number, number];
  const isInactive = isNotActiveMarkers && !isNearest;
  const isInView = viewedStationCard?.id === marker.id;
  const press = usePress(() => onPress(marker));
  const place = { position: { latitude, longitude }, layer: Number(isInView), onPress: () => press({}) };

  if (isCluster(marker)) {
    const count = marker.properties.point_count_abbreviated;
    return (
      <MapMarker {...place} layer={CLUSTER_LAYER} look={`${count} ${isInactive}`} accessibilityLabel={`${count}`}>
        <VyStationsClusterMarker count={count} isInactive={isInactive} />
      </MapMarker>
    );
  }

  const { address, status, kind_of_recycling, registerStationInfo_id } = marker;
  const name = marker.name || address;
  const kind = stationsInfo.find(({ _id }) => _id === registerStationInfo_id)?.data;
  const isPublicKind = kind ? kind.type === 'public' : marker.isPublic;
  const uri = isPublicKind && kind?.station_icon?.source;
  if (uri) {
    return (
      <MapMarker {...place} look={`${uri} ${loadedIcon === uri}`} accessibilityLabel={name}>
        <MarkerDisc size={SIZE}>
          <Image source={{ uri }} fadeDuration={0} style={styles.picture} onLoad={() => setLoadedIcon(uri)} />
        </MarkerDisc>
      </MapMarker>
    );
  }

  const doesAllowMaterial = recyclingBag.some((item) => takesPackage(marker, item));
  const icon = isInactive
    ? getIconKeyNotActive(isPublicKind, status, kind_of_recycling, kind?.system_id)
    : getIconKey(isPublicKind, status, kind_of_recycling, doesAllowMaterial, kind?.system_id);
  const size = isInView ? SIZE_IN_VIEW : SIZE;
  return (
    <MapMarker {...place} look={`${icon} ${size}`} accessibilityLabel={name}>
      <StationDrawing icon={icon} size={size} />
    </MapMarker>
  );
});

const styles = StyleSheet.create({
  picture: circle(SIZE - 10),
});
