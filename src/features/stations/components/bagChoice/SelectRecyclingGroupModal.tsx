import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import type { HouseholdAccount } from '#/api/records/household';
import type { ScanRecord } from '#/api/records/scan';
import { selectSelectedRecyclingBag } from '#/core/appSettings/appSettingsSelectors';
import { RECYCLING_GROUPS } from '#/core/constants';
import { useFetched } from '#/core/store/useFetched';
import { useSelect } from '#/core/store/useSelect';
import { testID } from '#/core/testID';
import { selectPrivateBagAmount, selectSelectedBagAmount } from '#/features/household/bagSelectors';
import { selectHouseholdAccounts } from '#/features/household/householdSelectors';
import { HouseholdActions } from '#/features/household/householdSlice';
import { getCountRecyclingListById, getRecyclingListById } from '#/features/household/recyclingBagGroups';
import { selectRecyclingBag } from '#/features/scanner/scannerSelectors';
import messages, { useText } from '#/i18n/messages';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { Border } from '#/ui/layout/Border';
import { AccessibleView } from '#/ui/layout/AccessibleView';
import { ListPlaceholder } from '#/ui/ListPlaceholder';
import { DynamicModal } from '#/ui/sheet/DynamicModal';
import { Heading, PS } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';
import { preselectBag } from './preselectBag';
import { RecyclingBagModalItem } from './RecyclingBagModalItem';

const { bagSelection } = messages.app.recyclingGroup.confirmScan;
const { navigation } = messages.app.commons;

type Props = {
  isVisible: boolean;
  /** The packages of the chosen bag are in the store. */
  onContinuePress: () => void;
  /** The user has cancelled, or closed the sheet. */
  onClosePress: () => void;
};

/** Asks which bag a drop-off is to empty. The bag that the user scans into stays the same. */
export function SelectRecyclingGroupModal({ isVisible, onContinuePress, onClosePress }: Props) {
  const dispatch = useDispatch();
  const text = useText();
  const accounts = useSelect(selectHouseholdAccounts);
  const fetched = useFetched(HouseholdActions.getHouseholdAccounts, { isOn: isVisible, eachVisit: true });
  const recyclingBag = useSelect(selectRecyclingBag);
  const selectedBag = useSelect(selectSelectedRecyclingBag);
  const selectedBagAmount = useSelect(selectSelectedBagAmount);
  const privateAmount = useSelect(selectPrivateBagAmount);

  const households = (accounts ?? []).filter(({ _id }) => getCountRecyclingListById(recyclingBag, _id));
  const [pickedId, pick] = useState<string>();
  const chosenId = pickedId ?? preselectBag(recyclingBag, households, selectedBag.id);
  const [wasVisible, setWasVisible] = useState(false);
  if (isVisible !== wasVisible) {
    setWasVisible(isVisible);
    if (isVisible) pick(undefined);
  }

  function changeBag(groupId: string) {
    pick(groupId);
    const bagType = groupId ? 'household' : 'private';
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.RECYCLE_CHOOSE_BAG, { groupId, bagType });
  }

  function goOn() {
    const id = accounts?.length ? chosenId : '';
    dispatch(HouseholdActions.setTargetPackagesListForRecycle(getRecyclingListById(recyclingBag, id)));
    onContinuePress();
  }

  const title = text(selectedBagAmount ? bagSelection.title : bagSelection.emptySelectedbagTitle);
  return (
    <DynamicModal
      isVisible={isVisible}
      onClose={() => isVisible && onClosePress()}
      renderBottomComponent={() => (
        <View style={styles.buttons}>
          <Button testId={testID.stations_button_chosenBagContinue} disabled={!accounts} onPress={goOn}>
            {text(navigation.continue)}
          </Button>
          <Border style={styles.rule} />
          <Button variant={BUTTON_VARIANTS.QUATERNARY} onPress={onClosePress}>
            {text(navigation.cancel)}
          </Button>
        </View>
      )}
    >
      <Heading style={styles.centred}>{title}</Heading>
      {accounts && selectedBagAmount > 0 && (
        <PS color={colors.TEXT_GREY_LIGHT} style={styles.centred}>
          {text(bagSelection.desc, { number: households.length + Number(privateAmount > 0) })}
        </PS>
      )}
      {accounts ? (
        <AccessibleView role="radiogroup" aria-label={title} style={styles.bags}>
          {households.map((item) => (
            <BagItem
              key={item._id}
              item={item}
              recyclingBag={recyclingBag}
              selectedBagId={chosenId}
              changeBag={changeBag}
            />
          ))}
          {privateAmount > 0 && (
            <RecyclingBagModalItem
              name={text(messages.app.houseHold.privateBag)}
              amount={privateAmount}
              type={RECYCLING_GROUPS.PRIVATE}
              isActive={!chosenId}
              onPressItem={() => changeBag('')}
            />
          )}
        </AccessibleView>
      ) : (
        <ListPlaceholder isSmall {...fetched} />
      )}
    </DynamicModal>
  );
}

type BagItemProps = {
  item: HouseholdAccount;
  recyclingBag: ScanRecord[];
  selectedBagId: string;
  changeBag: (id: string) => void;
};

const BagItem = ({ item: { _id, data }, recyclingBag, selectedBagId, changeBag }: BagItemProps) => (
  <RecyclingBagModalItem
    name={data.name}
    amount={getCountRecyclingListById(recyclingBag, _id)}
    members={data.members.length}
    color={data.color}
    isActive={selectedBagId === _id}
    onPressItem={() => changeBag(_id)}
  />
);

const styles = StyleSheet.create({
  centred: { textAlign: 'center' },
  bags: { width: '100%', marginTop: sizes.SPACING_XS },
  buttons: { gap: sizes.SPACING_XS, paddingHorizontal: sizes.SPACING_BASE, paddingBottom: sizes.SPACING_XS },
  rule: { flex: 0 },
});
