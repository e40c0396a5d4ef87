import type { ReactNode, RefObject } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import type { ScanRecord } from '#/api/records/scan';
import type { Station } from '#/api/records/station';
import type { ANALYTICS_EVENTS } from '#/services/analytics/events';
import messages, { useText } from '#/i18n/messages';
import type { MapHandle, MapPoint } from '#/platform/map/types';
import { BottomPopup } from '#/ui/sheet/BottomPopup';

/*
 * What the stations screen shows of parts that are still to come, under the names and with the properties that these
 * will have. The sheets say that they are coming; the rest draws nothing. A part that arrives takes its lines from here.
 */

function ComingSheet({ isVisible, onClose }: { isVisible: boolean; onClose: () => void }) {
  const text = useText();
  return (
    <BottomPopup
      isVisible={isVisible}
      title={text(messages.app.brands.filter.comingSoon)}
      buttonCloseText={text(messages.app.commons.navigation.close)}
      onClosePress={onClose}
    />
  );
}

type MyStationsProps = {
  wrapperStyle: StyleProp<ViewStyle>;
  showPlusButton: boolean;
  onPlusButtonPress: () => void;
  onStationPress: (station: Station) => void;
  isInProgress: boolean;
  isBagEmpty: boolean;
  /** Stands over the list. */
  mapRecycleStationCTA: ReactNode;
  isStationsOpen: boolean;
  toggleExpand: () => void;
};
export const MyStations = ({ wrapperStyle, mapRecycleStationCTA, isStationsOpen, toggleExpand }: MyStationsProps) => (
  <View pointerEvents="box-none" style={wrapperStyle}>
    {mapRecycleStationCTA}
    <ComingSheet isVisible={isStationsOpen} onClose={() => isStationsOpen && toggleExpand()} />
  </View>
);

type StationCardProps = {
  mapRef: RefObject<MapHandle | null>;
  stations: Station[];
  recycleBagMaterialRecycleStations: Station[];
  recyclingBag: ScanRecord[];
  userLocationCoords: MapPoint;
  stationTypesIds: string[] | null;
  isLoadingMap: boolean;
  onOpenStation: (id: string) => void;
  startRecycling: (station: Station) => void;
  addNewStation: () => void;
  clearFilters: () => void;
  setViewedStationCard: (station: Station) => void;
};
export const StationCard = (_props: StationCardProps) => null;

type EmptyStateProps = {
  description: string;
  buttonText: string;
  onRecyclePress: () => void;
  analyticsEvent: (typeof ANALYTICS_EVENTS)['SCANNER_CLICK_RECYCLE_PRODUCTS'];
  analyticsEventPayload: object;
};
export const StationEmptyState = (_props: EmptyStateProps) => null;
