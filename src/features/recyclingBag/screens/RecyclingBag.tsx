import { useNavigationState } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { selectIsGlobalMarket } from '#/core/appInfo/accessLevels';
import { selectSelectedRecyclingBag } from '#/core/appSettings/appSettingsSelectors';
import { RECYCLING_GROUPS } from '#/core/constants';
import { back, navigate, reset } from '#/core/navigation/navigationService';
import { HOUSEHOLD_QR_SHARE, HOUSEHOLD_SETTINGS, RECYCLING_BAG_EDIT, SCANNER_INIT } from '#/core/routes';
import { useFetched } from '#/core/store/useFetched';
import { useSelect } from '#/core/store/useSelect';
import { selectHouseholdAccounts, selectPostponedInviteDetails } from '#/features/household/householdSelectors';
import { HouseholdActions } from '#/features/household/householdSlice';
import { getGroupedRecyclingList } from '#/features/household/recyclingBagGroups';
import { selectRecyclingBag, selectRecyclingBagInProgress } from '#/features/scanner/scannerSelectors';
import { ScannerActions2 } from '#/features/scanner/scannerSlice';
import { StationsActions } from '#/features/stations/stationsSlice';
import messages, { useText } from '#/i18n/messages';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { Button } from '#/ui/button/Button';
import { BUTTON_SIZE_TYPES } from '#/ui/button/buttonSchema';
import { TitleWithDropdown } from '#/ui/header/TitleWithDropdown';
import { usePullToRefresh } from '#/ui/layout/usePullToRefresh';
import { H4 } from '#/ui/text/Text';
import { windowHeight } from '#/ui/theme/scaling';
import { colors, inRow, sizes } from '#/ui/theme/theme';
import { membersOf } from '../bagMembers';
import { InviteFriendCard } from '../components/InviteFriendCard';
import { PendingRewardBagCard } from '../components/PendingRewardBagCard';
import { RecyclingBagList } from '../components/RecyclingBagList';

/** The packages in the selected bag, with what they will earn. */
export function RecyclingBag() {
  const dispatch = useDispatch();
  const text = useText();
  const accounts = useSelect(selectHouseholdAccounts);
  const bag = useSelect(selectSelectedRecyclingBag);
  const items = useSelect(selectRecyclingBag);
  const isGlobalMarket = useSelect(selectIsGlobalMarket);
  const invites = useSelect(selectPostponedInviteDetails);
  const isLoading = useSelect(selectRecyclingBagInProgress);
  const hasScreenBelow = useNavigationState(({ index }) => index > 0);
  const [isInviteOffered, setIsInviteOffered] = useState(true);
  const packages = getGroupedRecyclingList(items, bag);
  const isPrivate = bag.type !== RECYCLING_GROUPS.HOUSEHOLD;
  // The global market has no shared bags, but who brings one along gets back to their own.
  const hasChoice = !isGlobalMarket || !isPrivate;

  useEffect(() => {
    if (!isPrivate) dispatch(HouseholdActions.getSelectedBagDetails({ groupId: bag.id }));
  }, [dispatch, isPrivate, bag.id, items]);

  // Others join a shared bag, and put packages into it.
  useFetched(ScannerActions2.getRecyclingBag, { eachVisit: true });
  useFetched(HouseholdActions.getHouseholdAccounts, { eachVisit: true });
  const { refreshControl } = usePullToRefresh(isLoading, () => {
    dispatch(ScannerActions2.getRecyclingBag());
    dispatch(HouseholdActions.getHouseholdAccounts());
  });

  return (
    <View style={styles.screen}>
      <TitleWithDropdown
        title={isPrivate ? text(messages.app.houseHold.privateBag) : bag.name}
        headerBackgroundColor={bag.color || colors.BACKGROUND_CONFIRM_LIGHT}
        isDropDownShow={Boolean(accounts) && hasChoice}
        onTitlePress={hasChoice ? () => dispatch(StationsActions.setRecyclingBagChangeModalVisible(true)) : null}
        isNotificationEnable={Boolean(invites?.length)}
        notificationStyle={styles.notification}
        isPrivateBag={isPrivate}
        onSettingsPress={() => navigate(HOUSEHOLD_SETTINGS)}
        onBackPress={() => (hasScreenBelow ? back() : reset(SCANNER_INIT))}
        isWhiteBackground
      />
      <RecyclingBagList
        data={packages}
        dateField="createdAt"
        selectedRecyclingBag={bag}
        refreshControl={refreshControl}
        isRecyclingBag
        listHeaderComponent={
          packages.length ? (
            <ListHeader
              amount={packages.length}
              offersInvite={isInviteOffered && !isPrivate && membersOf(bag).length === 1}
              onNotNow={() => setIsInviteOffered(false)}
            />
          ) : null
        }
      />
    </View>
  );
}

const reportInviteAnswer = (type: string) =>
  void AnalyticsService.sendEvent(ANALYTICS_EVENTS.HOUSEHOLD_INVITE_INTRODUCTION, { type });

type HeaderProps = { amount: number; offersInvite: boolean; onNotNow: () => void };

function ListHeader({ amount, offersInvite, onNotNow }: HeaderProps) {
  const text = useText();
  const { listTitle, invite } = messages.app.household.recyclingBag;
  return (
    <>
      <View style={styles.band}>
        <View style={styles.overscroll} />
        <InviteFriendCard
          isVisible={offersInvite}
          title={text(invite.title)}
          note={text(invite.desc)}
          buttonNegative={text(invite.btnNeg)}
          buttonPositive={text(invite.btnPos)}
          onNegativePress={() => {
            onNotNow();
            reportInviteAnswer('cancel');
          }}
          onPositivePress={() => {
            reportInviteAnswer('invite');
            navigate(HOUSEHOLD_QR_SHARE);
          }}
        />
        <View style={styles.rewards}>
          <PendingRewardBagCard isRecyclingBag />
        </View>
      </View>
      <View style={styles.counter}>
        <H4>{text(amount === 1 ? listTitle.singular : listTitle, { packages: amount })}</H4>
        <Button
          size={BUTTON_SIZE_TYPES.SMALL}
          onPress={() => navigate(RECYCLING_BAG_EDIT)}
          styleWrapper={styles.edit}
          styleText={styles.editText}
        >
          {text(messages.app.recyclingBag.header.edit.text)}
        </Button>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.BACKGROUND_WHITE },
  notification: { backgroundColor: colors.BORDER_ERROR },
  band: { backgroundColor: colors.MAIN_GREEN_400 },
  rewards: { padding: sizes.SPACING_BASE },
  /** Goes on behind the list when it is pulled down. */
  overscroll: {
    position: 'absolute',
    right: 0,
    bottom: '100%',
    left: 0,
    height: windowHeight,
    backgroundColor: colors.MAIN_GREEN_400,
  },
  counter: {
    ...inRow,
    justifyContent: 'space-between',
    paddingTop: sizes.SPACING_BASE,
    paddingHorizontal: sizes.SPACING_BASE,
  },
  edit: { paddingVertical: sizes.SPACING_XXS, borderRadius: 100, backgroundColor: '#1013181A' },
  editText: { color: colors.TEXT_BLACK },
});
