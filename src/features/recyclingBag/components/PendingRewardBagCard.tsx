import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { PendingBag } from '#/assets/illustrations/PendingBag';
import { selectIsHideXpVisibility } from '#/core/appInfo/accessLevels';
import { selectSelectedRecyclingBag } from '#/core/appSettings/appSettingsSelectors';
import { useOnMount } from '#/core/components/useOnMount';
import { TAG_TYPE } from '#/core/constants';
import { navigateAnotherStackWithParams } from '#/core/navigation/navigationService';
import { RECYCLING_BAG, SCANNER, SCANNER_INIT, STATIONS } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { selectRecycledTimesBaseOnHistory } from '#/core/user/userSelectors';
import { selectPendingTreasure } from '#/features/balance/balanceSelectors';
import { selectedRecyclingBagPendingRewards, selectSelectedBagAmount } from '#/features/household/bagSelectors';
import { selectIsProfileRewardsCardShown } from '#/features/household/householdSelectors';
import { HouseholdActions } from '#/features/household/householdSlice';
import { useFetchedBag } from '#/features/scanner/useFetchedBag';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { Pressable } from '#/ui/button/Pressable';
import { CardTagContainer } from '#/ui/cardTag/CardTagContainer';
import { ListPlaceholder } from '#/ui/ListPlaceholder';
import { H4, PS } from '#/ui/text/Text';
import { isSmallScreenHeight600 } from '#/ui/theme/scaling';
import { colors, outlined, sizes } from '#/ui/theme/theme';
import { membersOf } from '../bagMembers';
import { selectPendingTickets } from '#/features/challenges/lotteryTickets';
import { silent } from '#/platform/screenReader';
import { MemberPicture } from '#/ui/sharing/MemberPicture';

const { pendingReward, recyclingBag } = messages.app.dashboard;

/** On a low screen the card leaves room for the first package. */
const GAP = isSmallScreenHeight600 ? sizes.SPACING_S : sizes.SPACING_BASE;

const emptyTexts = {
  bag: recyclingBag.empty,
  dashboard: {
    title: pendingReward.emptyTitle,
    note: pendingReward.emptyNote,
    button: pendingReward.emptyButton,
  },
};

/** What the selected bag will earn, and the next step: to the scanner, or to a station. */
export function PendingRewardBagCard({ isRecyclingBag = false }: { isRecyclingBag?: boolean }) {
  const text = useText();
  const { xp, points, cash, cashValue } = useSelect(selectedRecyclingBagPendingRewards);
  const treasure = useSelect(selectPendingTreasure) ?? 0;
  const tickets = useSelect(selectPendingTickets);
  const isXpHidden = useSelect(selectIsHideXpVisibility);
  const fetched = useFetchedBag();
  const amount = useSelect(selectSelectedBagAmount);
  useRewardsPrompt(!isRecyclingBag);
  if (fetched.phase !== 'ready') return <ListPlaceholder {...fetched} isSmall style={styles.frame} />;

  const hasOtherRewards = points > 0 || treasure > 0 || tickets > 0 || cash > 0;
  const isEmpty = !hasOtherRewards && !(xp > 0);
  // Packages that earn nothing are packages all the same.
  const texts = isEmpty ? emptyTexts[isRecyclingBag && !amount ? 'bag' : 'dashboard'] : pendingReward;
  const nextScreen = isEmpty ? SCANNER_INIT : STATIONS;
  const money = `${cashValue || ''}`.trim(); // none without an exchange rate
  const locked = { isRightIcon: 'lock-filled' } as const;

  return (
    <View style={styles.card}>
      <BagPicture isEmpty={isEmpty} isRecyclingBag={isRecyclingBag} />
      <View style={styles.frame}>
        {!isRecyclingBag && (
          <Pressable
            role="button"
            accessibilityLabel={text(texts.title)}
            onPress={() => navigateAnotherStackWithParams(SCANNER, RECYCLING_BAG)}
            style={({ pressed }) => [StyleSheet.absoluteFill, styles.area, pressed && styles.pressed]}
          />
        )}
        <View pointerEvents="none" style={styles.content}>
          <H4 {...(!isRecyclingBag && silent)} color={isEmpty ? colors.TEXT_GREY_MEDIUM : undefined}>
            {text(texts.title)}
          </H4>
          <PS color={colors.TEXT_GREY_LIGHT} style={styles.note}>
            {text(texts.note)}
          </PS>
          {!isEmpty && (
            <View style={styles.tags}>
              <CardTagContainer {...locked} tagText={xp} isVisible={xp > 0 && !(isXpHidden && hasOtherRewards)} />
              <CardTagContainer {...locked} tagType={TAG_TYPE.POINTS} tagText={points} isVisible={points > 0} />
              <CardTagContainer {...locked} tagType={TAG_TYPE.TREASURE} tagText={treasure} isVisible={treasure > 0} />
              <CardTagContainer {...locked} tagType={TAG_TYPE.TICKETS} tagText={tickets} isVisible={tickets > 0} />
              <CardTagContainer {...locked} tagType={TAG_TYPE.CASH} tagText={money} isVisible={Boolean(money)} />
            </View>
          )}
        </View>
        <Button
          activeOpacity={0.7}
          iconLeft={isEmpty ? 'scanner' : undefined}
          onPress={() => navigateAnotherStackWithParams(SCANNER, nextScreen, { startRecycleFromScanner: true })}
          styleWrapper={isRecyclingBag && styles.blackButton}
        >
          {text(texts.button)}
        </Button>
      </View>
    </View>
  );
}

/** The members of a shared bag, or a drawing. */
function BagPicture({ isEmpty, isRecyclingBag }: { isEmpty: boolean; isRecyclingBag: boolean }) {
  const amount = useSelect(selectSelectedBagAmount);
  const members = membersOf(useSelect(selectSelectedRecyclingBag));
  if (!isRecyclingBag || !amount || !members.length) {
    return <PendingBag isEmpty={isEmpty} size={isSmallScreenHeight600 && !isEmpty ? 0.55 : 1} />;
  }
  return (
    <View style={styles.members}>
      {members.map(({ accountId, img }, index) => (
        <MemberPicture key={accountId} size={48} image={img?.source} style={index > 0 && styles.overlapping} />
      ))}
    </View>
  );
}

/** After the first drop-off the dashboard offers a look at the rewards, until the user sees the bag again. */
function useRewardsPrompt(isDashboard: boolean) {
  const dispatch = useDispatch();
  const isShown = useSelect(selectIsProfileRewardsCardShown);
  const recycledTimes = useSelect(selectRecycledTimesBaseOnHistory);

  useOnMount(() => {
    if (isShown === false && !isDashboard) dispatch(HouseholdActions.setProfileRewardsCardShown(true));
    if (isShown === null && isDashboard && recycledTimes === 1) {
      dispatch(HouseholdActions.setProfileRewardsCardShown(false));
    }
  });
}

const styles = StyleSheet.create({
  card: { width: '100%', alignItems: 'center', gap: sizes.SPACING_S },
  frame: {
    width: '100%',
    gap: GAP,
    padding: sizes.SPACING_BASE,
    ...outlined,
    borderRadius: sizes.RADIUS_L,
    backgroundColor: colors.BACKGROUND_WHITE,
  },
  area: { borderRadius: sizes.RADIUS_L },
  pressed: { backgroundColor: colors.BACKGROUND_GREY_MEDIUM },
  content: { alignItems: 'center' },
  note: { textAlign: 'center' },
  tags: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap: sizes.SPACING_XS,
    marginTop: GAP,
  },
  blackButton: { backgroundColor: colors.BACKGROUND_BLACK },
  members: { flexDirection: 'row', justifyContent: 'center' },
  overlapping: { marginLeft: -20 },
});
