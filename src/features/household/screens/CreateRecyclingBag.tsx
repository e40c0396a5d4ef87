import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { readRefusal } from '#/api/rest/readRefusal';
import { tellRefusal } from '#/api/rest/tellRefusal';
import { HOUSEHOLD_ERROR_MESSAGES, RECYCLING_GROUPS } from '#/core/constants';
import { back, navigatePush } from '#/core/navigation/navigationService';
import { FETCHING_NEW_BAG } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import messages, { useText } from '#/i18n/messages';
import { IntercomService } from '#/services/chat/IntercomService';
import { Button } from '#/ui/button/Button';
import { HeaderInfo } from '#/ui/header/HeaderInfo';
import { ScrollContainer } from '#/ui/layout/ScrollContainer';
import { sizes } from '#/ui/theme/theme';
import { useRequest } from '#/ui/useRequest';
import { faultOfNewName, LONGEST_BAG_NAME } from '../bagName';
import { BagColors, recyclingBagColors } from '../components/BagColors';
import { BagNameField } from '../components/BagNameField';
import { HouseholdErrorPopup } from '../components/HouseholdErrorPopup';
import { useBetaTitle, type CreationParams } from '../creationFlow';
import { selectError, selectIsInProgressCreateBag } from '../householdSelectors';
import { HouseholdActions } from '../householdSlice';

/** A press counts only after this long without one. */
const QUIET_TIME = 1500;

const { GROUP_MAX_LIMIT } = HOUSEHOLD_ERROR_MESSAGES;
const { createBag, createRecyclingBag, notification } = messages.app.household;

const help = () => <HeaderInfo icon="info" onPress={() => IntercomService.openIntroHouseholdArticle()} />;

/** Names and colours a new bag to share. */
export function CreateRecyclingBag({ isShowBetaHousehold, root }: CreationParams) {
  const text = useText();
  const dispatch = useDispatch();
  const error = useSelect(selectError);
  const inProgress = useSelect(selectIsInProgressCreateBag);
  const [name, setName] = useState('');
  const [color, setColor] = useState<string>(recyclingBagColors[0]);
  const lastPress = useRef(0);
  const { run } = useRequest(HouseholdActions.createHousehold, ({ name }) => ({
    message: text(notification.acceptInvite, { name }),
    link: 'recycling-bag',
  }));
  const fault = faultOfNewName(name);
  useBetaTitle(createBag.headerTitle, isShowBetaHousehold, help);
  useEffect(() => {
    dispatch(HouseholdActions.resetCreateHouseholdProgress(false));
    dispatch(HouseholdActions.resetError());
  }, [dispatch]);

  function create() {
    const isRepeated = Date.now() - lastPress.current < QUIET_TIME;
    lastPress.current = Date.now();
    if (isRepeated) return;
    const bag = { name: name.trim(), color, type: RECYCLING_GROUPS.HOUSEHOLD, root };
    void run(bag)
      .then((created) => navigatePush(FETCHING_NEW_BAG, { color: created.color, root }))
      // The limit has a popup.
      .catch((refusal) => readRefusal(refusal).code !== GROUP_MAX_LIMIT && tellRefusal(dispatch)(refusal));
    setName('');
  }

  function giveUp() {
    dispatch(HouseholdActions.resetError());
    back();
  }

  return (
    <ScrollContainer keyboardAware contentContainerStyle={styles.content}>
      <BagNameField
        label={text(createRecyclingBag.input.label)}
        name={name}
        onChangeName={setName}
        fault={fault}
        // One more than is allowed, so that the user is told of the limit.
        maxLength={LONGEST_BAG_NAME + 1}
        returnKeyType="next"
      />
      <View style={styles.colors}>
        <BagColors label={text(createRecyclingBag.label)} color={color} onChoose={setColor} />
      </View>
      <Button disabled={!name || Boolean(fault)} inProgress={inProgress} onPress={create}>
        {text(createBag.button)}
      </Button>
      <HouseholdErrorPopup
        isVisible={error === GROUP_MAX_LIMIT}
        householdErrorCode={GROUP_MAX_LIMIT}
        onClosePress={giveUp}
      />
    </ScrollContainer>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, padding: sizes.SPACING_BASE },
  colors: { flexGrow: 1, marginTop: sizes.SPACING_M },
});
