import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { PAYOUT_HANDLER_TYPES } from '#/core/constants';
import { navigateAnotherStackWithParams } from '#/core/navigation/navigationService';
import { JOURNEY_STACK, SHIPPING } from '#/core/routes';
import { selectLotteriesHistoryWinnerCard } from '#/features/challenges/lotteriesSelectors';
import messages, { useText } from '#/i18n/messages';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { Button } from '#/ui/button/Button';
import { FormError } from '#/ui/form/FormError';
import { colors, sizes } from '#/ui/theme/theme';
import { useClaim } from '../useClaim';
import { isClaimed, wonTier } from '../wonTier';
import { ClaimedPopup } from './ClaimedPopup';
import { WonPrize } from './WonPrize';

type Props = {
  lotteryId: string;
  lotteryName?: string;
  systemId?: string;
  subSystemId?: string;
  payoutHandler?: string;
  item?: object;
};

/** Lets the winner of a lottery claim the prize; others see nothing. */
export function WinnerCard({ lotteryId, lotteryName, systemId, subSystemId, payoutHandler }: Props) {
  const text = useText();
  const lottery = useSelector(selectLotteriesHistoryWinnerCard(lotteryId));
  const { claim, inProgress, isDone, error } = useClaim(lotteryId, lotteryName);
  const tier = wonTier(lottery);
  if (!tier) return null;
  const isTaken = isDone || isClaimed(tier);
  const { button, claimed } = messages.app.challenges.claim;

  function onPress() {
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.LOTTERY_CLICK_CLAIM, {
      lottery_id: lotteryId,
      lottery_title: lotteryName,
      system_id: systemId,
      sub_system_id: subSystemId,
    });
    if (payoutHandler === PAYOUT_HANDLER_TYPES.AUTOMATIC) return claim();
    navigateAnotherStackWithParams(JOURNEY_STACK, SHIPPING, { lottery });
  }

  return (
    <View style={styles.card}>
      <WonPrize tier={tier} />
      {!isTaken && <FormError error={error} />}
      <Button disabled={isTaken} inProgress={inProgress} onPress={onPress}>
        {text(isTaken ? claimed : button)}
      </Button>
      <ClaimedPopup tier={tier} isClaimed={isDone} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    width: '100%',
    gap: sizes.SPACING_S,
    padding: sizes.SPACING_BASE,
    borderRadius: sizes.RADIUS_L,
    backgroundColor: colors.BACKGROUND_WARNING_LIGHT,
  },
});
