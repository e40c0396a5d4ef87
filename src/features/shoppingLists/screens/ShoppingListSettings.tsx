import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { tellRefusal } from '#/api/rest/tellRefusal';
import { useOnMount } from '#/core/components/useOnMount';
import { navigate, replace } from '#/core/navigation/navigationService';
import { SHOPPING_LIST } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { selectIsOwnEmail } from '#/core/user/userSelectors';
import messages, { useText } from '#/i18n/messages';
import { keyboard } from '#/platform/keyboard';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { ScrollContainer } from '#/ui/layout/ScrollContainer';
import { H5 } from '#/ui/text/Text';
import { sizes } from '#/ui/theme/theme';
import { useRequest } from '#/ui/useRequest';
import { Footer } from '../components/Footer';
import { HeaderRightShopping } from '../components/HeaderRightShopping';
import { Member } from '../components/Member';
import { NameField } from '../components/NameField';
import { SaveBar } from '../components/SaveBar';
import { screenStyles } from '../components/screenStyles';
import { LONGEST_NAME } from '../productValues';
import { selectCurrentShoppingList, selectIsCreator } from '../shoppingListSelectors';
import { ShoppingListActions } from '../shoppingListSlice';
import type { GroupedShoppingList } from '../ShoppingListState';
import { useListConfirmation } from '../useListConfirmation';

const { shoppingList: texts, houseHold, common } = messages.app;

function Settings({ list: { _id: shoppingListId, data } }: { list: GroupedShoppingList }) {
  const text = useText();
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const confirm = useListConfirmation();
  const isCreator = useSelect(selectIsCreator);
  const isOwnEmail = useSelect(selectIsOwnEmail);
  const [typed, setTyped] = useState<string>();
  if (typed && typed === data.name) setTyped(undefined); // saved
  const name = typed ?? data.name;
  const [isFocused, setIsFocused] = useState(false);
  const tell = tellRefusal(dispatch);
  const deletion = useRequest(ShoppingListActions.deleteShoppingList);
  const renaming = useRequest(ShoppingListActions.updateShoppingList);
  const removal = useRequest(ShoppingListActions.removeMemberFromShoppingList);
  const leaving = useRequest(ShoppingListActions.leaveShoppingList);
  const toLists = () => navigate(SHOPPING_LIST);

  useLayoutEffect(() => {
    navigation.setOptions({ headerRight: () => <HeaderRightShopping withoutSettings /> });
  }, [navigation]);

  const rename = async () => {
    const isDone = await renaming.send({ shoppingListId, name });
    if (isDone && navigation.isFocused()) keyboard.hide();
  };
  const remove = (memberAccountId: number) => removal.send({ shoppingListId, memberAccountId });

  async function askToDelete() {
    if (!(await confirm('deleteList', data.name))) return;
    void deletion.run({ shoppingListId }).then(toLists).catch(tell);
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.SHOPPING_LIST_DELETE_LIST);
  }
  async function askToLeave() {
    if (!(await confirm('leaveList', data.name))) return;
    void leaving.run({ shoppingListId }).then(toLists).catch(tell);
  }

  return (
    <View style={screenStyles.screen}>
      <ScrollContainer contentContainerStyle={styles.content}>
        <H5 aria-hidden>{text(houseHold.settings.inputLabel)}</H5>
        <NameField
          isActive={isFocused}
          value={name}
          onChangeText={setTyped}
          maxLength={LONGEST_NAME}
          onFocus={() => setIsFocused(true)}
          onBlur={() => setIsFocused(false)}
        />
        {Boolean(data.members?.length) && (
          <H5 role="heading" style={styles.members}>
            {text(common.title.members)}
          </H5>
        )}
        <View role="list">
          {data.members?.map((member) => (
            <Member
              key={member.accountId}
              member={member}
              isCreator={isCreator}
              isMe={isOwnEmail(member.email)}
              remove={remove}
            />
          ))}
        </View>
      </ScrollContainer>
      {!isFocused && (
        <Footer>
          <Button
            variant={BUTTON_VARIANTS.WARNING}
            inProgress={deletion.isRunning || leaving.isRunning}
            onPress={() => void (isCreator ? askToDelete() : askToLeave())}
          >
            {text(isCreator ? texts.deleteList : texts.leaveList)}
          </Button>
        </Footer>
      )}
      <SaveBar
        isNeeded={name !== data.name}
        saveText={text(texts.save)}
        canSave={name !== ''}
        onSave={() => void rename()}
        onCancel={() => {
          setTyped(undefined);
          keyboard.hide();
        }}
      />
    </View>
  );
}

/** The open list's name and members. While none is open, it gives way to the overview. */
export function ShoppingListSettings() {
  const list = useSelect(selectCurrentShoppingList);
  useOnMount(() => list ?? replace(SHOPPING_LIST));
  return list && <Settings key={list._id} list={list} />;
}

const styles = StyleSheet.create({
  content: { gap: sizes.SPACING_XS, padding: sizes.SPACING_BASE },
  members: { marginTop: sizes.SPACING_BASE },
});
