import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { tellRefusal } from '#/api/rest/tellRefusal';
import { NoScans } from '#/assets/illustrations/listDrawings';
import { SHOPPING_CART_ADD_HISTORY_ITEM_STATE as TOUCHES } from '#/core/constants';
import { humanizeDate } from '#/core/dates/formatDate';
import { useInLanguage } from '#/core/locale/useInLanguage';
import { back } from '#/core/navigation/navigationService';
import { useRequest } from '#/core/store/useRequest';
import messages, { useText } from '#/i18n/messages';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { Button } from '#/ui/button/Button';
import { usePullToRefresh } from '#/ui/layout/usePullToRefresh';
import { Loader } from '#/ui/Loader';
import { colors, sizes } from '#/ui/theme/theme';
import { Footer } from '../components/Footer';
import { FetchFailed, Notice } from '../components/Notice';
import { OwnHeader } from '../components/OwnHeader';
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

type Props = { route: { params?: { shoppingListId?: string; onGoBack?: () => void } } };

/** Lets the user put what they have scanned before on a list. */
export function AddProductFromHistory({ route: { params } }: Props) {
  const { shoppingListId, onGoBack } = params ?? {};
  const text = useText();
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const day = useInLanguage(humanizeDate);
  const addProducts = useRequest(ShoppingListActions.addProductFromHistory);
  const lostList = useLostList();
  const { scans, status, loadMore, retry } = useScanHistory();
  const { refreshControl } = usePullToRefresh(status === 'loading', retry, colors.TEXT_GREEN);
  const [amounts, setAmounts] = useState<Record<string, number>>({});
  const [isAdding, setIsAdding] = useState(false);

  const products = scans
    .map(({ _id: id, data: { name, code } }) => ({ id, name, code, amount: amounts[id] ?? 0 }))
    .filter(({ amount }) => amount);
  const noun = text(products.length === 1 ? texts.buttonPartTwoSingular : texts.buttonPartTwo);

  function leave() {
    if (navigation.isFocused()) back();
    onGoBack?.();
  }

  async function add() {
    if (!shoppingListId) return;
    setIsAdding(true);
    for (const { id, name } of products) {
      const event = { type: 'history', packageName: name, packageId: id };
      void AnalyticsService.sendEvent(ANALYTICS_EVENTS.SHOPPING_LIST_ADD_ITEM, event);
    }
    await addProducts({ shoppingListId, products }).then(
      leave,
      (refusal) => lostList.notice(refusal) || tellRefusal(dispatch)(refusal),
    );
    setIsAdding(false);
  }

  const end = {
    loading: <Loader color={colors.TEXT_GREEN} style={styles.loader} />,
    failed: <FetchFailed onRetry={retry} />,
    loaded: scans.length ? null : (
      <Notice picture={<NoScans />} title={text(texts.emptyTitle)} text={text(texts.emptyBody)} />
    ),
  }[status];

  return (
    <View style={screenStyles.screen}>
      <OwnHeader title={texts.title} onBack={leave} />
      <FlatList
        data={scans}
        keyExtractor={({ _id }) => _id}
        renderItem={({ item: { _id, data, meta } }) => (
          <ShoppingListFromHistoryListItem
            data={data}
            lastScan={`${text(texts.lastScan)} ${day(meta?.timestamp?.createdAt)}`}
            isSelect={Boolean(amounts[_id])}
            quantity={amounts[_id] ?? 0}
            onTouch={(kind) => setAmounts((all) => ({ ...all, [_id]: AMOUNT_AFTER[kind](all[_id] ?? 0) }))}
          />
        )}
        ListFooterComponent={end}
        ListFooterComponentStyle={screenStyles.filling}
        refreshControl={refreshControl}
        onEndReached={loadMore}
        onEndReachedThreshold={0.3}
        maxToRenderPerBatch={20}
        windowSize={30}
        contentContainerStyle={screenStyles.filling}
      />
      <Footer>
        <Button disabled={!products.length || !shoppingListId} inProgress={isAdding} onPress={() => void add()}>
          {[text(texts.buttonPartOne), products.length, noun].filter(Boolean).join(' ')}
        </Button>
      </Footer>
      <ShoppingListErrorPopup {...lostList.popup} />
    </View>
  );
}

const styles = StyleSheet.create({
  loader: { flexGrow: 1, padding: sizes.SPACING_BASE },
});
