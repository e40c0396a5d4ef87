import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { tellRefusal } from '#/api/rest/tellRefusal';
import { selectIsShowBetaHousehold } from '#/core/appInfo/accessLevels';
import { selectSelectedRecyclingBag } from '#/core/appSettings/appSettingsSelectors';
import type { SelectedRecyclingBag } from '#/core/appSettings/privateRecyclingBag';
import { RECYCLING_GROUPS } from '#/core/constants';
import { navigate } from '#/core/navigation/navigationService';
import { HOUSEHOLD_QR_SHARE, RECYCLING_BAG } from '#/core/routes';
import { useFetched } from '#/core/store/useFetched';
import { useSelect } from '#/core/store/useSelect';
import { nameOfMember } from '#/core/user/nameOfMember';
import { selectId, selectIsOwnEmail } from '#/core/user/userSelectors';
import messages, { useText } from '#/i18n/messages';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { Beta } from '#/ui/Beta';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { AddRow } from '#/ui/button/AddRow';
import { InputText } from '#/ui/form/InputText';
import { ScrollContainer } from '#/ui/layout/ScrollContainer';
import { H5, Heading, PS } from '#/ui/text/Text';
import { circle } from '#/ui/theme/scaling';
import { colors, inRow, sizes } from '#/ui/theme/theme';
import { useRequest } from '#/ui/useRequest';
import { faultOfChangedName } from '../bagName';
import { accountOf } from '../bagRecords';
import { BagColors } from '../components/BagColors';
import { BagNameField } from '../components/BagNameField';
import { Member } from '../components/Member';
import { RecyclingBagIcon } from '../components/RecyclingBagIcon';
import { HouseholdActions } from '../householdSlice';
import { useBagConfirmations } from '../useBagConfirmations';

const { household, houseHold, common } = messages.app;
const { settings } = messages.app.houseHold;

/** The selected bag's name, colour and members. */
export function HouseholdSettings() {
  const text = useText();
  const bag = useSelect(selectSelectedRecyclingBag);
  const userId = useSelect(selectId);
  const isOwnEmail = useSelect(selectIsOwnEmail);
  const { askToDelete, askToLeave, askToRemove, isLeaving, removedId } = useBagConfirmations(bag);
  const { data, meta } = accountOf(bag);
  const members = data?.members ?? [];
  useFetched(HouseholdActions.getHouseholdAccounts, { eachVisit: true });
  const isFocused = useIsFocused();
  const isPrivate = bag.type === RECYCLING_GROUPS.PRIVATE;
  const [wasPrivate] = useState(isPrivate);
  // Whoever has lost the bag meanwhile has nothing to set here.
  useEffect(() => {
    if (isFocused && isPrivate && !wasPrivate) navigate(RECYCLING_BAG);
  }, [isFocused, isPrivate, wasPrivate]);
  const isCreator = Boolean(meta?.owner && userId) && Number(meta?.owner) === Number(userId);

  return (
    <ScrollContainer keyboardAware contentContainerStyle={styles.content}>
      {isCreator ? <BagEditor bag={bag} /> : <BagAsItIs bag={bag} />}
      {members.length > 0 && (
        <View>
          <Heading>{text(common.title.members)}</Heading>
          <View role="list">
            {members.map(({ accountId, fullname, email, img, creator }) => (
              <Member
                key={accountId}
                id={accountId}
                name={nameOfMember({ accountId, fullname })}
                image={img}
                creator={creator}
                isCreator={isCreator}
                isMe={isOwnEmail(email)}
                remove={askToRemove}
                removedId={removedId}
              />
            ))}
          </View>
          {isCreator && (
            <AddRow label={text(household.recyclingBag.invite.btnPos)} onPress={() => navigate(HOUSEHOLD_QR_SHARE)} />
          )}
        </View>
      )}
      <RewardDistribution />
      {!isPrivate && (
        <Button variant={BUTTON_VARIANTS.WARNING} inProgress={isLeaving} onPress={isCreator ? askToDelete : askToLeave}>
          {text(household.settings[isCreator ? 'deleteBag' : 'leaveBag'].button)}
        </Button>
      )}
    </ScrollContainer>
  );
}

function BagAsItIs({ bag }: { bag: SelectedRecyclingBag }) {
  const text = useText();
  const { inputLabel, inputLabelNote } = houseHold.settings;
  return (
    <View>
      <RecyclingBagIcon color={bag.color} iconSize={36} styleWrapper={styles.icon} />
      <InputText label={text(inputLabel)} description={text(inputLabelNote)} input={{ value: bag.name }} disabled />
    </View>
  );
}

function RewardDistribution() {
  const text = useText();
  const { rewardDistribution } = household;
  return (
    <View style={styles.distribution}>
      <View style={styles.heading}>
        <Heading>{text(rewardDistribution)}</Heading>
        <Beta isVisible={useSelect(selectIsShowBetaHousehold)} />
      </View>
      <View style={styles.note}>
        <H5>{text(rewardDistribution.note)}</H5>
        <PS color={colors.TEXT_GREY_MEDIUM}>{text(rewardDistribution.text)}</PS>
      </View>
    </View>
  );
}

/** The creator's form for a bag's name and colour. */
function BagEditor({ bag }: { bag: SelectedRecyclingBag }) {
  const text = useText();
  const dispatch = useDispatch();
  const [typed, setTyped] = useState<string>();
  const [picked, setPicked] = useState<string>();
  const name = typed ?? bag.name;
  const color = picked ?? bag.color;
  const { run, isRunning } = useRequest(HouseholdActions.updateGroup);
  const fault = faultOfChangedName(name);

  function save() {
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.HOUSEHOLD_SAVE_SETTINGS, { name, color });
    return run({ groupId: bag.id, name, color, type: RECYCLING_GROUPS.HOUSEHOLD }).then(
      () => navigate(RECYCLING_BAG),
      tellRefusal(dispatch),
    );
  }

  return (
    <View>
      <BagNameField
        label={text(settings.inputLabel)}
        name={name}
        onChangeName={setTyped}
        fault={fault}
        maxLength={200}
        style={styles.field}
      />
      <BagColors
        key={bag.color}
        label={text(messages.app.household.colorSelector.label)}
        color={color}
        onChoose={setPicked}
      />
      <Button
        disabled={Boolean(fault) || (name === bag.name && color === bag.color)}
        inProgress={isRunning}
        onPress={save}
      >
        {text(settings.button.save)}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, gap: sizes.SPACING_M, padding: sizes.SPACING_BASE },
  icon: { ...circle(64), alignSelf: 'center', marginRight: 0, marginVertical: sizes.SPACING_XS },
  /** Pushes the button to the foot of a short page. */
  distribution: { flexGrow: 1, gap: sizes.SPACING_XS },
  heading: inRow,
  note: { padding: sizes.SPACING_BASE, borderRadius: sizes.RADIUS_L, backgroundColor: colors.BACKGROUND_CARD_GREEN },
  field: { marginBottom: sizes.SPACING_M },
});
