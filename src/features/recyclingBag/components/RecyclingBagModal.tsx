import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { selectIsGlobalMarket, selectIsShowBetaHousehold } from '#/core/appInfo/accessLevels';
import { selectSelectedRecyclingBag } from '#/core/appSettings/appSettingsSelectors';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { privateRecyclingBag, type SelectedRecyclingBag } from '#/core/appSettings/privateRecyclingBag';
import { GROUP_MAX_LIMIT } from '#/core/limits';
import { useInLanguage } from '#/core/locale/useInLanguage';
import { navigate } from '#/core/navigation/navigationService';
import { selectActiveRouteName } from '#/core/navigation/selectActiveRouteName';
import { CREATE_RECYCLING_BAG, DASHBOARD, RECYCLING_BAG_BASE, SCANNER, STATIONS } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { householdBag } from '#/features/household/bagRecords';
import { selectHouseholdAccounts, selectPostponedInviteDetails } from '#/features/household/householdSelectors';
import { getCountRecyclingListById } from '#/features/household/recyclingBagGroups';
import { selectRecyclingBag } from '#/features/scanner/scannerSelectors';
import { RecyclingBagModalItem } from '#/features/stations/components/bagChoice/RecyclingBagModalItem';
import { selectIsRecyclingBagChangeModalVisible } from '#/features/stations/stationsSelectors';
import { StationsActions } from '#/features/stations/stationsSlice';
import messages, { useText } from '#/i18n/messages';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { AddRow } from '#/ui/button/AddRow';
import { AccessibleView } from '#/ui/layout/AccessibleView';
import { BottomModalWithContainer } from '#/ui/sheet/BottomModalWithContainer';
import { Heading } from '#/ui/text/Text';
import { sizes } from '#/ui/theme/theme';
import { membersOf } from '../bagMembers';
import { InviteCard } from './InviteCard';

const ORIGINS = new Map<string | undefined, string>([
  [SCANNER, 'scanner'],
  [DASHBOARD, 'profile'],
  [STATIONS, 'stations'],
  [RECYCLING_BAG_BASE, 'recyclingBag'],
]);

const { title, create } = messages.app.household.recyclingBagModal;

/** Lets the user pick the bag to scan into, join one or add one. */
export function RecyclingBagModal() {
  const text = useText();
  const dispatch = useDispatch();
  const close = () => dispatch(StationsActions.setRecyclingBagChangeModalVisible(false));
  return (
    <BottomModalWithContainer
      isVisible={useSelect(selectIsRecyclingBagChangeModalVisible)}
      onClose={close}
      styleContainer={styles.sheet}
    >
      <Heading style={styles.title}>{text(title)}</Heading>
      <Bags onDone={close} />
    </BottomModalWithContainer>
  );
}

function Bags({ onDone }: { onDone: () => void }) {
  const text = useText();
  const dispatch = useDispatch();
  const accounts = useSelect(selectHouseholdAccounts) ?? [];
  const invitations = useSelect(selectPostponedInviteDetails);
  const selected = useSelect(selectSelectedRecyclingBag);
  const items = useSelect(selectRecyclingBag);
  const isShowBetaHousehold = useSelect(selectIsShowBetaHousehold);
  const canShare = !useSelect(selectIsGlobalMarket);
  const ownBag = useInLanguage(privateRecyclingBag);
  const bags = [...accounts.map(householdBag), ownBag()];

  function choose(bag: SelectedRecyclingBag) {
    dispatch(AppSettingsActions.setSelectedRecyclingBag(bag));
    const origin = ORIGINS.get(selectActiveRouteName()());
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.RECYCLING_BAG_SWITCH_BAG, { origin });
    onDone();
  }

  function add() {
    if (bags.length < GROUP_MAX_LIMIT) navigate(CREATE_RECYCLING_BAG, { isShowBetaHousehold });
    else {
      void AnalyticsService.sendEvent(ANALYTICS_EVENTS.HOUSEHOLD_TOO_MANY_RECYCLING_BAGS);
      dispatch(StationsActions.setExceedGroupAmountModelVisible(true));
    }
    onDone();
  }

  return (
    <>
      {canShare && invitations?.map((item) => <InviteCard key={item._id} item={item} />)}
      <View style={styles.rows}>
        <AccessibleView role="radiogroup" aria-label={text(title)}>
          {bags.map((bag) => (
            <RecyclingBagModalItem
              key={bag.id}
              name={bag.name}
              color={bag.color}
              type={bag.type}
              amount={getCountRecyclingListById(items, bag.id)}
              members={membersOf(bag).length}
              isLockEnable={!bag.id}
              isActive={bag.id === selected.id}
              onPressItem={() => choose(bag)}
            />
          ))}
        </AccessibleView>
        {canShare && <AddRow label={text(create)} onPress={add} />}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  sheet: { padding: 0 },
  title: { marginBottom: sizes.SPACING_BASE, textAlign: 'center' },
  rows: { width: '100%', paddingHorizontal: sizes.SPACING_BASE },
});
