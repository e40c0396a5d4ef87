import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { FlatList, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { readRefusal } from '#/api/rest/readRefusal';
import { tellRefusal } from '#/api/rest/tellRefusal';
import { useOnMount } from '#/core/components/useOnMount';
import { usePhase } from '#/core/store/usePhase';
import { useSelect } from '#/core/store/useSelect';
import { useDoubleTap } from '#/core/time/useDoubleTap';
import messages, { useText } from '#/i18n/messages';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { usePullToRefresh } from '#/ui/layout/usePullToRefresh';
import { ListPlaceholder } from '#/ui/ListPlaceholder';
import { colors } from '#/ui/theme/theme';
import { withStatusBarColor } from '#/ui/withStatusBarColor';
import { Footer } from '../components/Footer';
import { NewListInput } from '../components/NewListInput';
import { PostponedInvitations } from '../components/PostponedInvitations';
import { SaveBar } from '../components/SaveBar';
import { screenStyles } from '../components/screenStyles';
import { ShoppingListItem } from '../components/ShoppingListItem';
import { selectIsInProgress, selectIsProgressEndFetchingAllLists, selectShoppingLists } from '../shoppingListSelectors';
import { ShoppingListActions } from '../shoppingListSlice';

const { shoppingListName, addList, saveList } = messages.app.shoppingList;

function Overview() {
  const text = useText();
  const dispatch = useDispatch();
  const lists = useSelect(selectShoppingLists);
  const isFetched = useSelect(selectIsProgressEndFetchingAllLists);
  const [name, setName] = useState('');
  const [isNaming, setIsNaming] = useState(false);
  const phase = usePhase(ShoppingListActions.getAllShoppingLists);
  const doubleTap = useDoubleTap();
  const hasCreated = useRef(false);
  const hadLists = useRef(false);

  function create(name: string, onRefused?: () => void) {
    hasCreated.current = true;
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.SHOPPING_LIST_CREATE_LIST, { type: 'ShoppingList', name });
    dispatch(
      ShoppingListActions.addShoppingList({ name }, undefined, (refusal) => {
        if (!readRefusal(refusal).isCancelled) onRefused?.();
        tellRefusal(dispatch)(refusal);
      }),
    );
  }

  function startNaming() {
    if (!doubleTap.isSecondHalf()) setIsNaming(true);
  }

  function endNaming() {
    doubleTap.noteChange();
    setIsNaming(false);
  }

  function save() {
    if (!name) return;
    endNaming();
    setName('');
    create(name, () => {
      setName((typed) => typed || name);
      setIsNaming(true);
    });
  }

  /** Only the service's word that the user has no list makes the first one. */
  const fetchLists = () =>
    dispatch(
      ShoppingListActions.getAllShoppingLists(
        undefined,
        (fetched) => !fetched.length && !hasCreated.current && create(text(shoppingListName)),
      ),
    );
  useOnMount(fetchLists);

  // The last list has been deleted or left on a screen above.
  const followCount = useEffectEvent((count: number) => {
    if (hadLists.current && !count && isFetched && !hasCreated.current) fetchLists();
    hadLists.current = count > 0;
  });
  useEffect(() => followCount(lists.length), [lists.length]);

  const { refreshControl } = usePullToRefresh(useSelect(selectIsInProgress), fetchLists, colors.BRAND_GREEN_MEDIUM);

  return (
    <View style={screenStyles.screen}>
      <NewListInput isOpen={isNaming} name={name} setName={setName} onSubmit={save} />
      <FlatList
        data={lists}
        keyExtractor={({ _id }) => _id}
        renderItem={({ item, index }) => <ShoppingListItem item={item} index={index} />}
        ListEmptyComponent={<ListPlaceholder phase={phase} onRetry={fetchLists} />}
        ListFooterComponent={lists.length || isFetched ? <PostponedInvitations /> : null}
        refreshControl={refreshControl}
        contentContainerStyle={screenStyles.filling}
      />
      {!isNaming && (
        <Footer>
          <Button variant={BUTTON_VARIANTS.SECONDARY} iconLeft="plus" onPress={startNaming}>
            {text(addList)}
          </Button>
        </Footer>
      )}
      <SaveBar isNeeded={isNaming} saveText={text(saveList)} canSave={name !== ''} onSave={save} onCancel={endNaming} />
    </View>
  );
}

/** The user's own lists and those shared with them. */
export const ShoppingList = withStatusBarColor(Overview);
