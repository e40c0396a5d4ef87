import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { HomeBinsDrawing, RewardsDrawing, ScanningDrawing } from '#/assets/illustrations/dashboardDrawings';
import { selectIsGlobalMarket, selectIsShowCash } from '#/core/appInfo/accessLevels';
import { CREATE_STATIONS_MODES } from '#/core/constants';
import { navigate, navigateAnotherStackWithParams } from '#/core/navigation/navigationService';
import { BALANCE, SCANNER, SCANNER_CREATE_STATION_KIND_OF_STATION_NEW } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { selectIsProfileRewardsCardShown } from '#/features/household/householdSelectors';
import { HouseholdActions } from '#/features/household/householdSlice';
import { PendingRewardBagCard } from '#/features/recyclingBag/components/PendingRewardBagCard';
import { StationsActions } from '#/features/stations/stationsSlice';
import messages, { useText } from '#/i18n/messages';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { sizes } from '#/ui/theme/theme';
import { selectGettingStartedStage } from '../selectGettingStartedStage';
import { GetStartedFlowCard } from './GetStartedFlowCard';

const texts = messages.app.dashboard.postOnboarding;

/** The card and its button do the same. */
const leadsTo = (origin: string, press: () => void) => ({
  onCardPress: press,
  buttonPress: press,
  analyticsEvent: ANALYTICS_EVENTS.CLICK_DASHBOARD_ONBOARDING,
  analyticsEventPayload: { origin },
});

/** The card in the green area: the call for a first scan, and later the bag. */
export function HeaderCard() {
  const stage = useSelect(selectGettingStartedStage);
  if (stage !== 'scanning' && stage !== 'achieved') return null;
  return <View style={styles.headerCard}>{stage === 'scanning' ? <OnboardingCard /> : <PendingRewardBagCard />}</View>;
}

export function OnboardingCard() {
  const text = useText();
  return (
    <GetStartedFlowCard
      isVisible
      header={text(texts.title1)}
      title={text(texts.desc1)}
      buttonTitle={text(messages.app.newOnboardingFlow.uk.title)}
      logo={ScanningDrawing}
      {...leadsTo('scanning-flow', () => navigate(SCANNER))}
    />
  );
}

/** Shows only to a user without a station of their own. */
export function OnboardingStationCard() {
  const text = useText();
  const dispatch = useDispatch();
  const stage = useSelect(selectGettingStartedStage);

  function addStation() {
    dispatch(StationsActions.getMyStations());
    navigateAnotherStackWithParams(SCANNER, SCANNER_CREATE_STATION_KIND_OF_STATION_NEW, {
      isUKBasedOnboarding: true,
      mode: CREATE_STATIONS_MODES.DASHBOARD,
    });
  }

  return (
    <GetStartedFlowCard
      isVisible={stage === 'station'}
      header={text(texts.title2)}
      title={text(texts.desc2)}
      buttonTitle={text(messages.app.permissionCheckUI.location.title)}
      buttonVariants={BUTTON_VARIANTS.SECONDARY}
      logo={HomeBinsDrawing}
      wrapperStyle={styles.panelCard}
      {...leadsTo('add-station-flow', addStation)}
    />
  );
}

export function RewardsCard() {
  const text = useText();
  const dispatch = useDispatch();
  const stage = useSelect(selectGettingStartedStage);
  const isDismissed = useSelect(selectIsProfileRewardsCardShown);
  const isGlobalMarket = useSelect(selectIsGlobalMarket);
  const hasCash = useSelect(selectIsShowCash);

  const dismiss = () => dispatch(HouseholdActions.setProfileRewardsCardShown(true));
  function explore() {
    navigate(BALANCE);
    dismiss();
  }

  return (
    <GetStartedFlowCard
      isVisible={stage === 'achieved' && !isDismissed && !isGlobalMarket}
      header={text(texts.title3)}
      title={text(hasCash ? texts.desc3 : messages.app.rewards.tabs.exploreTab.coupons.title)}
      buttonTitle={text(texts.button3)}
      logo={RewardsDrawing}
      wrapperStyle={styles.panelCard}
      onCloseButtonPress={dismiss}
      {...leadsTo('rewards-flow', explore)}
    />
  );
}

const styles = StyleSheet.create({
  headerCard: { marginHorizontal: sizes.SPACING_BASE, marginBottom: sizes.SPACING_BASE },
  panelCard: { marginHorizontal: sizes.SPACING_BASE },
});
