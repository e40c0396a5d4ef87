import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDispatch } from 'react-redux';
import { Earth } from '#/assets/illustrations/Earth';
import { selectIsGlobalMarket } from '#/core/appInfo/accessLevels';
import { navigate } from '#/core/navigation/navigationService';
import { IMPACT, SCANNER } from '#/core/routes';
import { useFetched } from '#/core/store/useFetched';
import { useSelect } from '#/core/store/useSelect';
import { useAfter } from '#/core/time/useAfter';
import { selectRecycledTimesBaseOnHistory } from '#/core/user/userSelectors';
import { UserActions } from '#/core/user/userSlice';
import { BalanceActions } from '#/features/balance/balanceSlice';
import { OnceBalanceIsKnown } from '#/features/balance/components/OnceBalanceIsKnown';
import { PartnerInfo } from '#/features/dashboard/components/PartnerInfo';
import { ImpactActions } from '#/features/impact/impactSlice';
import messages, { useText } from '#/i18n/messages';
import { RefreshControl } from '#/platform/refreshControl';
import { Button } from '#/ui/button/Button';
import { BUTTON_SIZE_TYPES, BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { ScrollContainer } from '#/ui/layout/ScrollContainer';
import { useKeptScroll } from '#/ui/layout/useKeptScroll';
import { ListPlaceholder } from '#/ui/ListPlaceholder';
import { H4, PS } from '#/ui/text/Text';
import { UnseenHeading } from '#/ui/text/UnseenHeading';
import { colors, sizes } from '#/ui/theme/theme';
import { ProfileHeader } from '../components/ProfileHeader';
import { ProfileTabsEmptyComponent } from '../components/ProfileTabsEmptyComponent';
import { TopStatsCard } from '../components/TopStatsCard';
import { CharityTotalsCard, RecyclingTotalsCard, RewardsTotalsCard } from '../components/totalsCards';
import { TrophyCase } from '../components/TrophyCase';

const SPINNER_TIME = 1000;

export const goToImpact = () => navigate(IMPACT, { origin: 'personal impact' });

/** The profile tab: who the user is, and what their recycling has come to. */
export function ProfileStatistics() {
  const dispatch = useDispatch();
  const text = useText();
  const hasRecycled = useSelect(selectRecycledTimesBaseOnHistory) > 0;
  // Others may have dropped off the shared bag, of which the app is told only what it has earned.
  const { phase } = useFetched(UserActions.getUserRecycleHistory, { eachVisit: true });
  useFetched(ImpactActions.getPersonalImpact, { eachVisit: true });
  useFetched(BalanceActions.getBalance, { actionCreator: BalanceActions.refresh, eachVisit: true });
  const [refreshing, setRefreshing] = useState(false);
  const { top } = useSafeAreaInsets();

  useAfter(refreshing, SPINNER_TIME, () => setRefreshing(false));

  function refresh() {
    setRefreshing(true);
    dispatch(ImpactActions.getPersonalImpact());
    dispatch(UserActions.getUserRecycleHistory());
    dispatch(BalanceActions.refresh());
  }

  return (
    <>
      <ScrollContainer
        {...useKeptScroll()}
        style={styles.screen}
        contentContainerStyle={styles.content}
        refreshControl={<RefreshControl color={colors.TEXT_GREEN} refreshing={refreshing} onRefresh={refresh} />}
      >
        <UnseenHeading title={text(messages.app.profile.header.title)} />
        <ProfileHeader />
        {hasRecycled ? (
          <Figures />
        ) : (
          <ListPlaceholder phase={phase} onRetry={refresh}>
            <NothingYet />
          </ListPlaceholder>
        )}
      </ScrollContainer>
      <View style={[styles.clock, { height: top }]} />
    </>
  );
}

function Figures() {
  const text = useText();
  const isGlobalMarket = useSelect(selectIsGlobalMarket);
  const { desc, button } = messages.app.dashboard.community.impact_card;
  return (
    <>
      <TrophyCase />
      <OnceBalanceIsKnown isSmall>
        <RecyclingTotalsCard />
        <TopStatsCard />
        {!isGlobalMarket && <CharityTotalsCard />}
        {!isGlobalMarket && <RewardsTotalsCard />}
        <PartnerInfo
          title={text(desc)}
          logo={<Earth size={96} />}
          buttonTitle={text(button.text)}
          buttonVariants={BUTTON_VARIANTS.TERTIARY}
          cardPress={goToImpact}
          buttonPress={goToImpact}
          wrapperStyle={styles.community}
        />
      </OnceBalanceIsKnown>
    </>
  );
}

function NothingYet() {
  const text = useText();
  const { challenge, impact, profile } = messages.app;
  return (
    <View style={styles.empty}>
      <ProfileTabsEmptyComponent isRecyclingItem title={text(impact.recycledPackages)} value="356" />
      <H4 style={styles.title}>{text(profile.history.nothingToSee)}</H4>
      <PS style={styles.text}>{text(profile.statistics.recycleToUnlock)}</PS>
      <Button size={BUTTON_SIZE_TYPES.SMALL} styleWrapper={styles.start} onPress={() => navigate(SCANNER)}>
        {text(challenge.gettingStarted.startScanning)}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: colors.BACKGROUND_WHITE },
  /** Behind the phone's clock, which is white. */
  clock: { position: 'absolute', top: 0, right: 0, left: 0, backgroundColor: colors.MAIN_GREEN_400 },
  content: { paddingBottom: sizes.SPACING_L },
  community: { marginTop: sizes.SPACING_M, marginHorizontal: sizes.SPACING_BASE },
  empty: { gap: sizes.SPACING_XS, paddingHorizontal: sizes.SPACING_BASE },
  title: { marginTop: sizes.SPACING_M, textAlign: 'center' },
  text: { textAlign: 'center', color: colors.TEXT_GREY_LIGHT },
  start: { alignSelf: 'center', minWidth: 150, marginTop: sizes.SPACING_BASE, paddingVertical: sizes.SPACING_S },
});
