import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScanRecord } from '#/api/records/scan';
import type { Station } from '#/api/records/station';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { Pressable } from '#/ui/button/Pressable';
import { sizes } from '#/ui/theme/theme';
import { dropOffReach } from '../../dropOffReach';
import { sortRecyclingBagItemsByMaterial } from '../../sortRecyclingBagItemsByMaterial';
import { cardStyles } from './cardStyles';
import type { Candidate } from './nearbyCandidates';
import { RecycleButton } from './RecycleButton';
import { StationSummary } from './StationSummary';

type Props = {
  station: Candidate;
  recyclingBag: ScanRecord[];
  onOpenStation: (id: string) => void;
  startRecycling: (station: Station) => void;
  isDroppingOff?: boolean;
  showOnMap: (station: Station) => void;
};

export const NearbyStationCard = memo(function NearbyStationCard({
  station,
  recyclingBag,
  onOpenStation,
  startRecycling,
  isDroppingOff,
  showOnMap,
}: Props) {
  const text = useText();
  const { id, distanceToStation } = station;
  const { supported } = sortRecyclingBagItemsByMaterial({ station, recyclingBag });

  function open() {
    showOnMap(station);
    onOpenStation(id);
  }

  return (
    // Keyboards and screen readers have the "Details" button.
    <Pressable
      accessible={false}
      tabIndex={-1}
      testID="stations_stationCard_View_wrapper"
      onPress={open}
      style={cardStyles.card}
    >
      <StationSummary station={station} distance={distanceToStation} />
      <View style={cardStyles.divider} />
      <View testID="stations_stationCard_CTA_wrapper" style={styles.buttons}>
        <Button
          testId="stations_stationCard_btn_stationDetails"
          variant={BUTTON_VARIANTS.SECONDARY}
          styleWrapper={[cardStyles.tight, styles.button]}
          styleText={cardStyles.label}
          onPress={() => onOpenStation(id)}
        >
          {text(messages.app.stationCard.details)}
        </Button>
        <RecycleButton
          station={station}
          startRecycling={startRecycling}
          isDroppingOff={isDroppingOff}
          shouldMoveCloser={distanceToStation > dropOffReach(station)}
          doesStationAllowMaterial={supported.length}
          style={[cardStyles.tight, styles.button]}
        />
      </View>
    </Pressable>
  );
});

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: sizes.SPACING_XS },
  button: { flex: 1, width: 'auto' },
});
