import { useState } from 'react';
import { FlatList, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { tellRefusal } from '#/api/rest/tellRefusal';
import { NoScans } from '#/assets/illustrations/listDrawings';
import { SHOPPING_CART_ADD_HISTORY_ITEM_STATE as TOUCHES } from '#/core/constants';
import { humanizeDate } from '#/core/dates/formatDate';
import { useToday } from '#/core/dates/useToday';
import { useInLanguage } from '#/core/locale/useInLanguage';
import { back } from '#/core/navigation/navigationService';
import messages, { useText } from '#/i18n/messages';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { Button } from '#/ui/button/Button';
import { usePullToRefresh } from '#/ui/layout/usePullToRefresh';
import { ListPlaceholder } from '#/ui/ListPlaceholder';
import { colors } from '#/ui/theme/theme';
import { useRequest } from '#/ui/useRequest';
import { Footer } from '../components/Footer';
import { EmptyListState } from '../components/EmptyListState';
import { BackHeader } from '../components/BackHeader';
import { screenStyles } from '../components/screenStyles';
import { ShoppingListErrorPopup } from '../components/ShoppingListErrorPopup';
import { ShoppingListFromHistoryListItem, type HistoryTouch } from '../components/ShoppingListFromHistoryListItem';
import { LARGEST_AMOUNT } from '../productValues';
import { ShoppingListActions } from '../shoppingListSlice';
import { useLostList } from '../useLostList';
import { useScanHistory } from '../useScanHistory';

const texts = messages.app.shoppingList.history;

/** A scan that isn't ticked has the amount 0. */
const AMOUNT_AFTER: Record<HistoryTouch, (amount: number) => number> = {
  [TOUCHES.CHECK]: (amount) => (amount ? 0 : 1),
  [TOUCHES.ADD]: (amount) => Math.min(amount + 1, LARGEST_AMOUNT),
  [TOUCHES.REMOVE]: (amount) => Math.max(amount - 1, 1),
};

type Props = { shoppingListId: string | undefined; onGoBack?: () => void };

/** Lets the user put what they have scanned before on a list. */
export function AddProductFromHistory({ shoppingListId, onGoBack }: Props) {
  const text = useText();
  const dispatch = useDispatch();
  const day = useInLanguage(humanizeDate, useToday());
  const { run, isRunning } = useRequest(ShoppingListActions.addProductFromHistory);
  const lostList = useLostList();
  const { scans, phase, loadMore, retry } = useScanHistory();
  const { refreshControl } = usePullToRefresh(phase === 'awaited', retry, colors.TEXT_GREEN);
  const [amounts, setAmounts] = useState<Record<string, number>>({});

  const products = scans
    .map(({ _id: id, data: { name, code } }) => ({ id, name, code, amount: amounts[id] ?? 0 }))
    .filter(({ amount }) => amount);
  const noun = text(products.length === 1 ? texts.buttonPartTwoSingular : texts.buttonPartTwo);

  function leave() {
    back();
    onGoBack?.();
  }

  async function add() {
    if (!shoppingListId) return;
    for (const { id, name } of products) {
      const event = { type: 'history', packageName: name, packageId: id };
      void AnalyticsService.sendEvent(ANALYTICS_EVENTS.SHOPPING_LIST_ADD_ITEM, event);
    }
    await run({ shoppingListId, products }).then(
      leave,
      (refusal) => lostList.showIfLost(refusal) || tellRefusal(dispatch)(refusal),
    );
  }

  return (
    <View style={screenStyles.screen}>
      <BackHeader title={texts.title} onBack={leave} />
      <FlatList
        data={scans}
        keyExtractor={({ _id }) => _id}
        renderItem={({ item: { _id, data, meta } }) => (
          <ShoppingListFromHistoryListItem
            data={data}
            lastScan={meta?.timestamp?.createdAt && `${text(texts.lastScan)} ${day(meta.timestamp.createdAt)}`}
            isSelect={Boolean(amounts[_id])}
            quantity={amounts[_id] ?? 0}
            onTouch={(kind) => setAmounts((all) => ({ ...all, [_id]: AMOUNT_AFTER[kind](all[_id] ?? 0) }))}
          />
        )}
        ListFooterComponent={
          <ListPlaceholder phase={phase} onRetry={retry} isSmall={scans.length > 0}>
            {!scans.length && (
              <EmptyListState picture={<NoScans />} title={text(texts.emptyTitle)} text={text(texts.emptyBody)} />
            )}
          </ListPlaceholder>
        }
        ListFooterComponentStyle={screenStyles.filling}
        refreshControl={refreshControl}
        onEndReached={loadMore}
        onEndReachedThreshold={0.3}
        maxToRenderPerBatch={20}
        windowSize={30}
        contentContainerStyle={screenStyles.filling}
      />
      <Footer>
        <Button disabled={!products.length || !shoppingListId} inProgress={isRunning} onPress={() => void add()}>
          {products.length ? `${text(texts.buttonPartOne)} ${products.length} ${noun}` : text(texts.buttonNone)}
        </Button>
      </Footer>
      <ShoppingListErrorPopup {...lostList.popup} />
    </View>
  );
}
