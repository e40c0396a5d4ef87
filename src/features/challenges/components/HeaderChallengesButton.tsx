import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { ChallengesDrawing } from '#/assets/illustrations/challengeDrawings';
import { selectIsShowLottery } from '#/core/appInfo/accessLevels';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { useFetched } from '#/core/store/useFetched';
import { useSelect } from '#/core/store/useSelect';
import messages, { useText } from '#/i18n/messages';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { Touchable } from '#/ui/button/Touchable';
import { Loader } from '#/ui/Loader';
import { RedDotIcon } from '#/ui/RedDotIcon';
import { centred, colors } from '#/ui/theme/theme';
import { ChallengeActions } from '../challengesSlice';
import { selectChallengesAndLotteriesForRedDot } from '../combinedSelectors';
import { openChallengesTab } from '../openChallengesTab';
import { useFetchedLotteries } from '../useFetchedLotteries';

const SIZE = 36;

/** Leads from the scanner to the challenges, with a dot while there are new ones. */
export function HeaderChallengesButton() {
  const dispatch = useDispatch();
  const text = useText();
  const { phase } = useFetched(ChallengeActions.getChallenges);
  useFetchedLotteries({ isOn: useSelect(selectIsShowLottery) });
  const hasNew = useSelect(selectChallengesAndLotteriesForRedDot).length > 0;
  const { screen, status } = messages.app.challenges;

  async function open() {
    openChallengesTab();
    await AnalyticsService.sendEvent(ANALYTICS_EVENTS.USER_CLICK_CHALLENGES, { origin: 'scanner_header' });
    dispatch(AppSettingsActions.hideRedDot('challenges'));
  }

  if (phase === 'awaited') {
    return (
      <View style={styles.box}>
        <Loader aria-label={text(screen.title)} color={colors.TEXT_GREEN} />
      </View>
    );
  }
  return (
    <Touchable
      accessibilityLabel={hasNew ? `${text(screen.title)}, ${text(status.new)}` : text(screen.title)}
      onPress={open}
      style={styles.box}
    >
      <ChallengesDrawing width={SIZE} height={SIZE} />
      {hasNew && <RedDotIcon dotSize={12} style={styles.dot} />}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  box: { width: SIZE, height: SIZE, ...centred },
  dot: { position: 'absolute', top: -2, right: -4 },
});
