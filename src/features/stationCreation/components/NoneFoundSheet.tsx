import { StyleSheet, View } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { DynamicModal } from '#/ui/sheet/DynamicModal';
import { H3, P } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';
import { LostPin } from '../../stations/components/map/LostPin';
import { Hint } from './Hint';

const { noneFound } = messages.app.onboarding.locationsNearby;
const {
  STATIONS_REGISTER_STATION_ONBOARDING_PUBLIC_BS_ADD: ADD,
  STATIONS_REGISTER_STATION_ONBOARDING_PUBLIC_BS_ADD_LATER: LATER,
  STATIONS_REGISTER_STATION_ONBOARDING_PUBLIC_BS_DISMISS: DISMISS,
} = ANALYTICS_EVENTS;

type Props = { isVisible: boolean; onClose: () => void; onAdd: () => void; onLater: () => void };

/** There is no public station near a new user. */
export function NoneFoundSheet({ isVisible, onClose, onAdd, onLater }: Props) {
  const text = useText();

  function answer(event: typeof ADD | typeof LATER | typeof DISMISS, next?: () => void) {
    if (!isVisible) return; // a button has answered
    onClose();
    void AnalyticsService.sendEvent(event);
    next?.();
  }

  return (
    <DynamicModal isVisible={isVisible} onClose={() => answer(DISMISS)}>
      <View style={styles.column}>
        <LostPin />
        <H3 style={styles.centred}>{text(noneFound.title)}</H3>
        <P style={styles.centred}>{text(noneFound.desc)}</P>
        <View style={styles.note}>
          <Hint icon="info" style={styles.hint}>
            {text(noneFound.note)}
          </Hint>
          <Button onPress={() => answer(ADD, onAdd)}>
            {text(messages.app.stations.createStation.registerNewStationButton)}
          </Button>
        </View>
        <Button variant={BUTTON_VARIANTS.SECONDARY} onPress={() => answer(LATER, onLater)}>
          {text(noneFound.doItLater)}
        </Button>
      </View>
    </DynamicModal>
  );
}

const styles = StyleSheet.create({
  column: { width: '100%', alignItems: 'center', gap: sizes.SPACING_S },
  centred: { textAlign: 'center' },
  note: {
    width: '100%',
    gap: sizes.SPACING_S,
    padding: sizes.SPACING_S,
    borderRadius: sizes.RADIUS_L,
    backgroundColor: colors.BACKGROUND_CARD_GREEN,
  },
  hint: { padding: 0, borderWidth: 0 },
});
