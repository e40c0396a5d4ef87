import { ScrollView, StyleSheet, View } from 'react-native';
import type { Station } from '#/api/records/station';
import messages, { useText } from '#/i18n/messages';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { AnalyticsTouchable } from '#/ui/button/AnalyticsTouchable';
import { Button, type ButtonProps } from '#/ui/button/Button';
import { BUTTON_SIZE_TYPES, BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { Loader } from '#/ui/Loader';
import { PS } from '#/ui/text/Text';
import { centred, colors, sizes } from '#/ui/theme/theme';
import { CreateStationButton } from '#/features/stationCreation/components/CreateStationButton';
import { StationThumbnail } from '../StationThumbnail';
import { STATUS_TEXTS } from '../statusTexts';
import { StationStatusIndicator } from './StationStatusIndicator';

const { add } = messages.app.myStations.bins;
const { STATIONS_USER_OPENS_STATIONS_LIST } = ANALYTICS_EVENTS;
const TILE_SIZE = 80;

export type MyStationsListProps = {
  isLoading: boolean;
  stations?: Station[];
  isExpanded: boolean;
  showPlusButton: boolean;
  onPlusButtonPress: () => void;
  onStationPress: (station: Station) => void;
};

export function MyStationsList({
  isLoading,
  stations = [],
  isExpanded,
  showPlusButton,
  onPlusButtonPress,
  onStationPress,
}: MyStationsListProps) {
  const text = useText();
  const wordsOf = ({ name, address, status }: Station) => {
    const state = STATUS_TEXTS[status];
    return [name, address, state && text(state)].filter(Boolean).join(', ');
  };
  if (isLoading) return isExpanded && <Loader size="large" color={colors.TEXT_GREEN} style={styles.loader} />;

  if (!stations.length) {
    return (
      showPlusButton && (
        <AddFirstStation
          description={text(add.details)}
          buttonText={text(add.button)}
          onPlusButtonPress={onPlusButtonPress}
          analyticsEvent={STATIONS_USER_OPENS_STATIONS_LIST}
          analyticsEventPayload={{ action: 'addStation' }}
        />
      )
    );
  }

  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.tiles}>
      {stations.map((station) => (
        <AnalyticsTouchable
          key={station.id}
          accessibilityLabel={wordsOf(station)}
          analyticsEvent={STATIONS_USER_OPENS_STATIONS_LIST}
          analyticsEventPayload={{ action: 'viewExistingStation' }}
          onPress={() => onStationPress(station)}
        >
          <StationThumbnail image={station.image} size={TILE_SIZE} radius={TILE_SIZE / 2} />
          <StationStatusIndicator status={station.status} withIcon />
        </AnalyticsTouchable>
      ))}
      {showPlusButton && <CreateStationButton onPressAvailable={onPlusButtonPress} />}
    </ScrollView>
  );
}

type Props = Pick<ButtonProps, 'analyticsEvent' | 'analyticsEventPayload'> & {
  description: string;
  buttonText: string;
  onPlusButtonPress: () => void;
};

export const AddFirstStation = ({ description, buttonText, onPlusButtonPress, ...event }: Props) => (
  <View style={styles.card}>
    <PS color={colors.TEXT_GREY_LIGHT} style={styles.description}>
      {description}
    </PS>
    <Button
      {...event}
      size={BUTTON_SIZE_TYPES.SMALL}
      variant={BUTTON_VARIANTS.SECONDARY}
      iconLeft="plus"
      styleWrapper={styles.button}
      onPress={onPlusButtonPress}
    >
      {buttonText}
    </Button>
  </View>
);

const styles = StyleSheet.create({
  loader: { flex: 1 },
  tiles: { alignItems: 'center', gap: 10, paddingHorizontal: 16 },
  card: { flex: 1, ...centred, gap: sizes.SPACING_BASE },
  button: { alignSelf: 'center' },
  description: { paddingHorizontal: sizes.SPACING_BASE, textAlign: 'center' },
});
