import { useEffect, useEffectEvent, useRef, useState, type ComponentProps, type RefObject } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScanRecord } from '#/api/records/scan';
import type { Station } from '#/api/records/station';
import messages from '#/i18n/messages';
import type { MapHandle, MapPoint } from '#/platform/map/types';
import { SnapScroll, type SnapScrollHandle } from '#/platform/snapScroll';
import { useWindowSize } from '#/platform/windowSize';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { useStableCallback } from '#/ui/useStableCallback';
import { regionAround } from '../map/regions';
import { cardStyles } from './cardStyles';
import { nearbyCandidates, type Candidate } from './nearbyCandidates';
import { NearbyStationCard } from './NearbyStationCard';
import { LoadingCard, NoStationCard } from './placeholderCards';

const { stationCard, bins, myStations } = messages.app;
const MOVE = 400;
/** How much of the window's width one card takes of the row. */
const CARD_SHARE = 0.905;
/** A card that covers this share of the row, and is the only one to do so, counts as viewed. */
const VIEWED = 0.45;

type Props = {
  mapRef?: RefObject<MapHandle | null>;
  /** All that the map has fetched. */
  stations?: Station[];
  /** Those of them that are of use. */
  recycleBagMaterialRecycleStations: Station[];
  recyclingBag: ScanRecord[];
  /** Awaited while undefined. */
  userLocationCoords?: MapPoint | null;
  stationTypesIds?: string[] | null;
  isLoadingMap: boolean;
  onOpenStation: (id: string) => void;
  startRecycling: (station: Station) => void;
  isDroppingOff?: boolean;
  addNewStation: () => void;
  clearFilters: () => void;
  /** The station whose card was in view last, which the map shows, or has been moved away from since. */
  viewedStationCard?: Station;
  setViewedStationCard: (station: Station) => void;
};

/** The stations within a walk at which the bag can be dropped off, or why there are none. */
export function StationCard({
  mapRef,
  stations,
  recycleBagMaterialRecycleStations,
  userLocationCoords,
  stationTypesIds,
  isLoadingMap,
  addNewStation,
  clearFilters,
  ...cards
}: Props) {
  if (isLoadingMap || !userLocationCoords) return <LoadingCard />;

  if (!stations?.length) {
    return stationTypesIds?.length ? (
      <NoStationCard
        title={stationCard.noMatchingStations}
        description={stationCard.noStationToRecycleMaterialByFilter}
        action={stationCard.clearFilters}
        variant={BUTTON_VARIANTS.SECONDARY}
        onPress={clearFilters}
      />
    ) : (
      <NoStationCard
        title={stationCard.noStationNearby}
        description={stationCard.browseOnMap}
        action={stationCard.addStation}
        onPress={addNewStation}
      />
    );
  }

  const candidates = nearbyCandidates(recycleBagMaterialRecycleStations, userLocationCoords);
  if (!candidates.length) {
    return (
      <NoStationCard
        title={bins.find.title}
        description={bins.find.description}
        action={myStations.bins.add.button}
        onPress={addNewStation}
      />
    );
  }

  const showOnMap = (station: Station) => mapRef?.current?.showRegion(regionAround(station), MOVE);
  return <Carousel {...cards} candidates={candidates} showOnMap={showOnMap} />;
}

type CarouselProps = Omit<ComponentProps<typeof NearbyStationCard>, 'station'> &
  Pick<Props, 'viewedStationCard' | 'setViewedStationCard'> & { candidates: Candidate[] };

function Carousel({ candidates, viewedStationCard, setViewedStationCard, ...props }: CarouselProps) {
  const card = {
    ...props,
    onOpenStation: useStableCallback(props.onOpenStation),
    startRecycling: useStableCallback(props.startRecycling),
    showOnMap: useStableCallback(props.showOnMap),
  };
  const row = useRef<SnapScrollHandle>(null);
  const { width } = useWindowSize();
  const pitch = Math.round(width * CARD_SHARE);
  /** Who hasn't turned to another card has the nearest station in view, whichever that becomes. */
  const chosen = (id?: string) => (id === candidates[0]?.id ? undefined : id);
  const [chosenId, setChosenId] = useState(() => chosen(viewedStationCard?.id));
  const index = Math.max(
    0,
    candidates.findIndex(({ id }) => id === chosenId),
  );
  const viewed = candidates[index];

  const tell = useEffectEvent(() => {
    if (!viewed || viewed.id === viewedStationCard?.id) return;
    setViewedStationCard(viewed);
    card.showOnMap(viewed);
  });
  useEffect(() => tell(), [viewed?.id]);

  // On a walk the order changes, and on a fold the width; the card in view stays.
  const stay = useEffectEvent(() => void row.current?.showPage(index, false));
  const order = candidates.map(({ id }) => id).join();
  useEffect(() => stay(), [order, pitch]);

  function follow(position: number) {
    const nearest = Math.max(0, Math.round(position));
    if (Math.abs(position - nearest) < VIEWED) setChosenId(chosen(candidates[nearest]?.id));
  }

  const cards = candidates.map((station) => (
    <View key={station.id} style={candidates.length === 1 ? cardStyles.alone : styles.page}>
      <NearbyStationCard {...card} station={station} />
    </View>
  ));
  if (cards.length === 1) return cards;
  return (
    <SnapScroll ref={row} pageWidth={pitch} inset={(width - pitch) / 2} onMove={follow}>
      {cards}
    </SnapScroll>
  );
}

// The padding leaves room for the shadow.
const styles = StyleSheet.create({ page: { paddingHorizontal: 8, paddingVertical: 4 } });
