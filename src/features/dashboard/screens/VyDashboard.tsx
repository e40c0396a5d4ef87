import { useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import {
  selectIsPendingPoints,
  selectIsShowBrazeContentCardDashboard,
  selectIsShowFTIBlock,
} from '#/core/appInfo/accessLevels';
import { ExchangeCurrencyHelper } from '#/core/money/ExchangeCurrencyHelper';
import { useSelect } from '#/core/store/useSelect';
import { selectCurrencySymbol } from '#/core/user/userSelectors';
import { selectPendingCash, selectPendingCO2, selectPendingPoints } from '#/features/balance/balanceSelectors';
import { OnceBalanceIsKnown } from '#/features/balance/components/OnceBalanceIsKnown';
import { PendingRewardsCard } from '#/features/balance/components/PendingRewardsCard';
import { useMoney } from '#/features/balance/useMoney';
import { Challenges } from '#/features/challenges/components/Challenges';
import { DashboardSubTitles } from '#/features/challenges/components/DashboardSubTitles';
import { CardsSwiperGuides } from '#/features/guides/components/CardsSwiperGuides';
import { BrazeContentCard } from '#/features/marketing/components/BrazeContentCard';
import messages, { useText } from '#/i18n/messages';
import { BelowTheFold } from '#/ui/layout/BelowTheFold';
import { useKeptScroll } from '#/ui/layout/useKeptScroll';
import { ListPlaceholder } from '#/ui/ListPlaceholder';
import { UnseenHeading } from '#/ui/text/UnseenHeading';
import { colors, sizes } from '#/ui/theme/theme';
import { ButtonsBlock } from '../components/ButtonsBlock';
import { Carousel } from '../components/Carousel';
import { Community } from '../components/Community';
import { HelpButton } from '../components/HelpButton';
import { MainHeaderComponents } from '../components/MainHeaderComponents';
import { HeaderCard, OnboardingStationCard, RewardsCard } from '../components/stageCards';
import { DashboardPrompts } from '../prompts/DashboardPrompts';
import { useDashboardData } from '../useDashboardData';
import { useFetchedTopCards } from '../useFetchedTopCards';

/** The home tab. Each block reads the store for itself, so that a new balance draws little again. */
export function VyDashboard() {
  const text = useText();
  const insets = useSafeAreaInsets();
  const { refreshControl } = useDashboardData();
  const top = useFetchedTopCards();
  return (
    <View style={[styles.screen, { paddingTop: insets.top }]}>
      <UnseenHeading title={text(messages.app.bottomTabbar.dashboard.text)} />
      <View style={styles.ground} />
      <ScrollView
        {...useKeptScroll()}
        testID="dashboard"
        refreshControl={refreshControl}
        showsVerticalScrollIndicator={false}
        style={styles.list}
        contentContainerStyle={styles.content}
      >
        <MainHeaderComponents styles={styles.header} />
        {top.phase === 'ready' && <HeaderCard />}
        <View style={styles.panel}>
          <ListPlaceholder {...top}>
            <Panel />
          </ListPlaceholder>
        </View>
      </ScrollView>
      <DashboardPrompts />
    </View>
  );
}

function Panel() {
  const text = useText();
  const belowCards = useRef<View>(null);
  const hasContentCards = useSelect(selectIsShowBrazeContentCardDashboard);
  const hasVideos = useSelect(selectIsShowFTIBlock);
  return (
    <>
      <OnceBalanceIsKnown isSmall>
        <PendingRewards />
      </OnceBalanceIsKnown>
      <OnboardingStationCard />
      <ButtonsBlock isVisible isFromDashboard />
      <RewardsCard />
      <Challenges />
      <BelowTheFold>
        {hasContentCards && <BrazeContentCard place="SHOW_DASHBOARD" below={belowCards} />}
        <View ref={belowCards} style={styles.blocks}>
          <Carousel isVisible={hasVideos} />
          <Community />
          <View>
            <DashboardSubTitles title={text(messages.app.dashboard.guides)} />
            <CardsSwiperGuides />
            <HelpButton />
          </View>
        </View>
      </BelowTheFold>
    </>
  );
}

function PendingRewards() {
  const money = useMoney();
  const isVisible = useSelect(selectIsPendingPoints);
  const co2 = useSelect(selectPendingCO2);
  const points = useSelect(selectPendingPoints);
  const cash = useSelect(selectPendingCash);
  const currency = useSelect(selectCurrencySymbol);
  return (
    <PendingRewardsCard
      isVisible={isVisible}
      co2={co2}
      points={points}
      cash={cash ? ExchangeCurrencyHelper.currancyFormatting(money.fromBaseRounded(cash), currency) : undefined}
      wrapperStyle={styles.card}
    />
  );
}

const PANEL_RADIUS = 32;
const GAP = 20;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.BACKGROUND_GREEN_DARK },
  // What shows where the list is pulled past its end.
  ground: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    height: '25%',
    backgroundColor: colors.BACKGROUND_WHITE,
  },
  // A browser that draws the app smaller shows the edge of a layer as a white line, and gives each list one.
  list: { transform: 'none' },
  content: { flexGrow: 1, backgroundColor: colors.BACKGROUND_GREEN_DARK },
  header: { borderBottomWidth: 0 },
  panel: {
    flexGrow: 1,
    gap: GAP,
    paddingVertical: sizes.SPACING_M,
    borderTopLeftRadius: PANEL_RADIUS,
    borderTopRightRadius: PANEL_RADIUS,
    backgroundColor: colors.BACKGROUND_WHITE,
  },
  blocks: { gap: GAP },
  card: { marginHorizontal: sizes.SPACING_BASE },
});
