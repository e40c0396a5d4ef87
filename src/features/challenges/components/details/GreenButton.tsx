import { useDispatch } from 'react-redux';
import { IMAGE_RECYCLING, RECURRING, navigation } from '#/core/constants';
import { NavigateToScreenTabs } from '#/core/NavigateToScreenTabs';
import { navigateAnotherStackWithParams, navigateByName } from '#/core/navigation/navigationService';
import { SCANNER, STATIONS } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { selectCurrencySymbol } from '#/core/user/userSelectors';
import { StationsActions } from '#/features/stations/stationsSlice';
import messages, { useText } from '#/i18n/messages';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { Button } from '#/ui/button/Button';
import type { ChallengeRecord } from '../../challengesSlice';
import { useStartChallenge } from '../../useStartChallenge';

type Props = { item: ChallengeRecord };

const PHOTO_TAKEN = 1;

/** The link names a tab, or the constant of a route. */
function follow(link: string) {
  if (NavigateToScreenTabs(link)) return;
  const route = Object.entries(navigation).find(([name]) => name === link)?.[1];
  if (route) navigateByName(route);
}

/** The next step of a challenge with photos; for any other, the button that the service has set up. */
export function GreenButton({ item }: Props) {
  const { trophyType, goal, showCtaButton, ctaButtonLink, ctaButtonText } = item;
  const { result = -1 } = item.extraInfo;
  if (trophyType === IMAGE_RECYCLING && result >= 0) {
    return result === PHOTO_TAKEN ? <DropOffButton item={item} /> : <StartButton item={item} />;
  }
  if (!showCtaButton || !ctaButtonLink || (trophyType === RECURRING && result >= goal)) return null;
  return <Button onPress={() => follow(ctaButtonLink)}>{ctaButtonText}</Button>;
}

function StartButton({ item }: Props) {
  const text = useText();
  const currency = useSelect(selectCurrencySymbol);
  const { start, isRunning } = useStartChallenge();

  return (
    <Button
      inProgress={isRunning}
      analyticsEvent={ANALYTICS_EVENTS.CHALLENGES_CLICK_CHALLENGE_CTA}
      analyticsEventPayload={{ id: item.id, title: `Sign up and earn ${item.reward?.cash ?? 0} ${currency}` }}
      onPress={() => void start(item)}
    >
      {text(messages.app.imageChallenage.details.button)}
    </Button>
  );
}

function DropOffButton({ item }: Props) {
  const dispatch = useDispatch();
  const text = useText();

  function navToStations() {
    dispatch(StationsActions.setStationTypesIds(item.stationTypes));
    navigateAnotherStackWithParams(SCANNER, STATIONS);
  }

  return <Button onPress={navToStations}>{text(messages.app.imageChallenage.lastCheckSuccess.btn1)}</Button>;
}
