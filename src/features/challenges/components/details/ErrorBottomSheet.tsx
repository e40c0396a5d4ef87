import { useIsFocused } from '@react-navigation/native';
import { useDispatch } from 'react-redux';
import { useWhen } from '#/core/components/useWhen';
import { RECURRING } from '#/core/constants';
import { useSelect } from '#/core/store/useSelect';
import messages, { useText } from '#/i18n/messages';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { BottomModalWithContainer } from '#/ui/sheet/BottomModalWithContainer';
import { DismissButton } from '#/ui/sheet/DismissButton';
import { useLastGiven } from '#/core/components/useLastGiven';
import type { ChallengeRecord } from '../../challengesSlice';
import { selectRefusalOf } from '../../trophiesSelectors';
import { TrophiesActions } from '../../trophiesSlice';
import { TriggerChallengeError } from '../TriggerChallengeError';

/** Shows and reports the service's refusal to start the challenge. */
export function ErrorBottomSheet({ item }: { item: ChallengeRecord }) {
  const dispatch = useDispatch();
  const text = useText();
  // Details that wait in another tab leave the refusal to those in front.
  const isFocused = useIsFocused();
  const refusal = useSelect(selectRefusalOf, item.id);
  const shown = useLastGiven(refusal);

  useWhen(refusal, ({ error_code: type }) => {
    if (isFocused) void AnalyticsService.sendEvent(ANALYTICS_EVENTS.CHALLENGES_ERROR, { id: item.id, type });
  });

  if (item.trophyType === RECURRING) return null;
  const clear = () => dispatch(TrophiesActions.validateTrophyError({ error: null }));
  return (
    <BottomModalWithContainer isVisible={isFocused && Boolean(refusal)} accessibilityLabel={item.name} onClose={clear}>
      <TriggerChallengeError trophyValidationStatusError={shown} />
      <DismissButton onPress={clear}>{text(messages.app.commons.navigation.close)}</DismissButton>
    </BottomModalWithContainer>
  );
}
