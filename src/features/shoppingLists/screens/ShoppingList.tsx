import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { FlatList, View } from 'react-native';
import { readRefusal } from '#/api/rest/readRefusal';
import { useFetched } from '#/core/store/useFetched';
import { useSelect } from '#/core/store/useSelect';
import messages, { useText } from '#/i18n/messages';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { usePullToRefresh } from '#/ui/layout/usePullToRefresh';
import { ListPlaceholder } from '#/ui/ListPlaceholder';
import { colors } from '#/ui/theme/theme';
import { useRequest } from '#/ui/useRequest';
import { Footer } from '../components/Footer';
import { NewListInput } from '../components/NewListInput';
import { PostponedInvitations } from '../components/PostponedInvitations';
import { SaveBar } from '../components/SaveBar';
import { screenStyles } from '../components/screenStyles';
import { ShoppingListItem } from '../components/ShoppingListItem';
import { selectIsInProgress, selectIsProgressEndFetchingAllLists, selectShoppingLists } from '../shoppingListSelectors';
import { ShoppingListActions } from '../shoppingListSlice';

const { shoppingListName, addList, saveList } = messages.app.shoppingList;

/** The user's own lists and those shared with them. */
export function ShoppingList() {
  const text = useText();
  const lists = useSelect(selectShoppingLists);
  const isFetched = useSelect(selectIsProgressEndFetchingAllLists);
  const [name, setName] = useState('');
  const [isNaming, setIsNaming] = useState(false);
  const hasCreated = useRef(false);
  const hasCreatedFirst = useRef(false);
  const hadLists = useRef(false);
  // Who has left finds the list when they return.
  const creation = useRequest(ShoppingListActions.addShoppingList, () => undefined);

  function create(name: string, onRefused?: (refusal: unknown) => void) {
    hasCreated.current = true;
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.SHOPPING_LIST_CREATE_LIST, { type: 'ShoppingList', name });
    return creation.send({ name }, onRefused);
  }

  function save() {
    if (!name) return;
    setIsNaming(false);
    setName('');
    void create(name, (refusal) => {
      if (readRefusal(refusal).isUnconfirmed) return; // the overview shows whether it has been made
      setName((typed) => typed || name);
      setIsNaming(true);
    });
  }

  function createFirst() {
    hasCreatedFirst.current = true;
    void create(text(shoppingListName));
  }

  /** Only the service's word that the user has no list makes the first one. */
  const actionCreator = () =>
    ShoppingListActions.getAllShoppingLists(
      undefined,
      (answer) => !answer.length && !hasCreated.current && createFirst(),
    );
  const fetched = useFetched(ShoppingListActions.getAllShoppingLists, { actionCreator, eachVisit: true });

  // The last list has been deleted or left on a screen above.
  const followCount = useEffectEvent((count: number) => {
    if (hadLists.current && !count && isFetched && !hasCreatedFirst.current) {
      hasCreated.current = false; // what the user has added is gone, too
      fetched.onRetry();
    }
    hadLists.current = count > 0;
  });
  useEffect(() => followCount(lists.length), [lists.length]);

  const { refreshControl } = usePullToRefresh(
    useSelect(selectIsInProgress),
    fetched.onRetry,
    colors.BRAND_GREEN_MEDIUM,
  );

  return (
    <View style={screenStyles.screen}>
      <NewListInput isOpen={isNaming} name={name} setName={setName} onSubmit={save} />
      <FlatList
        data={lists}
        keyExtractor={({ _id }) => _id}
        renderItem={({ item, index }) => <ShoppingListItem item={item} index={index} />}
        ListEmptyComponent={<ListPlaceholder {...fetched} phase={creation.isRunning ? 'awaited' : fetched.phase} />}
        ListFooterComponent={lists.length || isFetched ? <PostponedInvitations /> : null}
        refreshControl={refreshControl}
        contentContainerStyle={screenStyles.filling}
      />
      {!isNaming && (
        <Footer>
          <Button variant={BUTTON_VARIANTS.SECONDARY} iconLeft="plus" onPress={() => setIsNaming(true)}>
            {text(addList)}
          </Button>
        </Footer>
      )}
      <SaveBar
        isNeeded={isNaming}
        saveText={text(saveList)}
        canSave={name !== ''}
        onSave={save}
        onCancel={() => setIsNaming(false)}
      />
    </View>
  );
}
