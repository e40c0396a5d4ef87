import { StyleSheet, View } from 'react-native';
import { useWhen } from '#/core/components/useWhen';
import { JOURNEY_TABS } from '#/core/constants';
import { selectActiveRouteName } from '#/core/navigation/selectActiveRouteName';
import { useSelect } from '#/core/store/useSelect';
import { openJourneyTab } from '#/features/journey/openJourneyTab';
import messages, { useText } from '#/i18n/messages';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { Button } from '#/ui/button/Button';
import { DynamicModal } from '#/ui/sheet/DynamicModal';
import { Heading } from '#/ui/text/Text';
import { colors } from '#/ui/theme/theme';
import type { StreakRecord } from '../streaksSlice';
import { StreakList } from './StreakList';

type Props = { isVisible: boolean; onClose: () => void; data: StreakRecord[] };

export function StreakBS({ isVisible, onClose, data }: Props) {
  const text = useText();
  const route = useSelect(selectActiveRouteName);
  const { title, button } = messages.app.streaks.sheet;

  useWhen(isVisible, () =>
    AnalyticsService.sendEvent(ANALYTICS_EVENTS.USER_CLICK_STREAK_DETAILS, { origin_source: route, streaks: data }),
  );

  function openStreaks() {
    onClose();
    openJourneyTab(JOURNEY_TABS.STREAKS);
  }

  return (
    <DynamicModal
      isVisible={isVisible}
      showCloseButtonHeader
      onCloseButtonPress={onClose}
      renderBottomComponent={() => (
        <View style={styles.foot}>
          <Button styleWrapper={styles.button} onPress={openStreaks}>
            {text(button)}
          </Button>
        </View>
      )}
      onClose={onClose}
    >
      <Heading style={styles.title}>{text(title)}</Heading>
      <StreakList streaks={data} />
    </DynamicModal>
  );
}

const styles = StyleSheet.create({
  title: { marginBottom: 24, textAlign: 'center' },
  foot: { paddingTop: 8, paddingHorizontal: 16 },
  button: { backgroundColor: colors.BACKGROUND_BLACK },
});
