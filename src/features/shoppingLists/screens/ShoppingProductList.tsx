import { useIsFocused, useNavigation } from '@react-navigation/native';
import { createContext, use, useLayoutEffect, useState, type ComponentProps } from 'react';
import { SectionList, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { EmptyBasket } from '#/assets/illustrations/listDrawings';
import { selectIsShoppingProductTooltipsSeen } from '#/core/appSettings/appSettingsSelectors';
import { useOnMount } from '#/core/components/useOnMount';
import { navigate, replace } from '#/core/navigation/navigationService';
import { SHOPPING_LIST, SHOPPING_LIST_ADD_FROM_HISTORY } from '#/core/routes';
import { selectLastStep } from '#/core/store/phases';
import { useSelect } from '#/core/store/useSelect';
import { selectIsHiddenByAge } from '#/core/user/userSelectors';
import messages, { useText } from '#/i18n/messages';
import { keyboard, keyboardDismissMode, useKeyboardHeight } from '#/platform/keyboard';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { VyHeaderBackButton } from '#/ui/header/VyHeaderBackButton';
import { rowPlaces } from '#/ui/layout/cardPlaces';
import { usePullToRefresh } from '#/ui/layout/usePullToRefresh';
import { useStill } from '#/ui/layout/useStill';
import { ListPlaceholder } from '#/ui/ListPlaceholder';
import { H6 } from '#/ui/text/Text';
import { textStyles } from '#/ui/text/textStyles';
import { colors, sizes } from '#/ui/theme/theme';
import { useRequest } from '#/ui/useRequest';
import { useSteady } from '#/ui/useSteady';
import { AddProductBottomSheet } from '../components/AddProductBottomSheet';
import { Footer } from '../components/Footer';
import { HeaderRightShopping } from '../components/HeaderRightShopping';
import { ListHeader } from '../components/ListHeader';
import { Notice } from '../components/Notice';
import { ProductItem } from '../components/ProductItem';
import { ProductRow, ROW_HEIGHT } from '../components/ProductRow';
import { BoxTouches } from '../components/RowField';
import { SaveBar } from '../components/SaveBar';
import { screenStyles } from '../components/screenStyles';
import { ShoppingListErrorPopup } from '../components/ShoppingListErrorPopup';
import { isListLost } from '../isListLost';
import { productsIn } from '../productGroups';
import { selectInputPointerEvents, selectIsAddProductModal } from '../shoppingListSelectors';
import { ShoppingListActions } from '../shoppingListSlice';
import type { ProductGroup } from '../ShoppingListState';
import { useConfirmation } from '../useConfirmation';
import { useHeldList, useOpenList } from '../useOpenList';
import { useProductEdits } from '../useProductEdits';
import { useProductEntry } from '../useProductEntry';

const texts = messages.app.shoppingList;
const NONE: ProductGroup[] = [];

const Rows = createContext<(id: string) => ComponentProps<typeof ProductItem> | undefined>(() => undefined);

/** Asks for what it shows, so that the list isn't drawn again with each row that changes. */
function Row({ id }: { id: string }) {
  const row = use(Rows)(id);
  return row ? <ProductItem {...row} /> : <View style={styles.gap} />;
}

/** They work on the list that the store holds. */
const ListButtons = ({ shoppingListId }: { shoppingListId: string }) => (
  <HeaderRightShopping disabled={!useHeldList(shoppingListId)} />
);

type Known = { shoppingListName?: string; updatedAt?: string };

function ProductList({ shoppingListId, shoppingListName, updatedAt }: Known & { shoppingListId: string }) {
  const text = useText();
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const confirm = useConfirmation();
  const { list, isLost, phase, fetchList } = useOpenList(shoppingListId);
  const groups = list?.data.products ?? NONE;
  const products = productsIn(groups);
  const isHiddenByAge = useSelect(selectIsHiddenByAge);
  const edits = useProductEdits(shoppingListId, products, (list?.data.members?.length ?? 0) > 1);
  const byId = new Map(products.map((product) => [product._id, product]));
  const isFocused = useIsFocused();
  // The workflow fetches again only a list that has arrived before. By now, another one may be open.
  const entry = useProductEntry(shoppingListId, () => list || (navigation.isFocused() && fetchList()));
  // What anybody ticks off, removes or adds moves the rows after a moment. What is typed here, and an emptied list, show
  // at once.
  const places = useStill(groups, (shown) => {
    const ids = new Set(productsIn(shown).map(({ _id }) => _id));
    const hasNew = products.some(({ _id }) => !ids.has(_id));
    return products.length > 0 && ids.size > 0 && !(hasNew && entry.draft);
  });
  const seen = productsIn(places)
    .filter(({ data }) => !isHiddenByAge(data))
    .map(({ _id }) => _id);
  // Known before the rows are drawn, so that a quick swipe meets no false end. A group ends with a row of its own.
  const placeOf = rowPlaces(
    places.flatMap(({ completed, data }) => [
      completed && data.length ? HEADING_HEIGHT : 0,
      ...data.map((product) => (isHiddenByAge(product.data) ? 0 : ROW_HEIGHT)),
      0,
    ]),
  );
  const deletion = useRequest(ShoppingListActions.deleteProduct);
  const cleaning = useRequest(ShoppingListActions.cleanShoppingList);
  const isChoosing = useSelect(selectIsAddProductModal);
  const isWalkthroughSeen = useSelect(selectIsShoppingProductTooltipsSeen);
  const isWalkthroughDue = isFocused && !isWalkthroughSeen && !entry.draft && !isChoosing;
  const isTyping = useKeyboardHeight() > 0 || Boolean(entry.draft);
  // The row for the next product opens by itself, and must not keep edits of the others from being saved.
  const savesEntry = Boolean(entry.draft && (entry.draft.name || !edits.hasEdits));
  const [isSwiping, setIsSwiping] = useState(false);

  // Its parts follow the list themselves: new options would draw the whole stack again.
  useLayoutEffect(() => {
    navigation.setOptions({
      headerTitleAlign: 'center',
      headerTitle: () => <ListHeader {...{ shoppingListId, shoppingListName, updatedAt }} />,
      headerLeft: () => <VyHeaderBackButton />,
      headerRight: () => <ListButtons shoppingListId={shoppingListId} />,
    });
  }, [navigation, shoppingListId, shoppingListName, updatedAt]);

  const setIsChoosing = (value: boolean) => dispatch(ShoppingListActions.setIsAddProductModal(value));

  function stopEditing() {
    dispatch(ShoppingListActions.setInputPointerEvents('none'));
    keyboard.hide();
    entry.close();
  }

  function refresh() {
    stopEditing();
    edits.discard();
    fetchList();
  }
  const isFetching = useSelector(selectLastStep(ShoppingListActions.getShoppingListById)) === 'asked';
  const { refreshControl } = usePullToRefresh(isFetching, refresh, colors.BRAND_GREEN_MEDIUM);

  function saveEdits() {
    if (!edits.canSave) return;
    edits.save();
    stopEditing();
  }

  function saveProduct() {
    if (!entry.canSave) return;
    saveEdits();
    void entry.save({ goesOn: isWalkthroughSeen && !edits.canSave });
  }

  function deleteProduct(productId: string) {
    void deletion.send({ shoppingListId, productId }, isListLost);
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.SHOPPING_LIST_DELETE_ITEM, { type: 'ShoppingList' });
  }

  function toggle(id: string) {
    const product = byId.get(id);
    if (product) edits.toggle(product);
  }

  const row = {
    onChange: useSteady(edits.edit),
    onComplete: useSteady(toggle),
    onDelete: useSteady(deleteProduct),
    onSubmit: useSteady(saveEdits),
    onSwiping: setIsSwiping,
  };
  const firstOpen = places.find(({ completed }) => !completed)?.data[0]?._id;
  function rowOf(id: string) {
    const product = byId.get(id);
    const hasWalkthrough = isWalkthroughDue && id === firstOpen;
    return product && { ...row, ...edits.shown(product), id, image: product.data.image, hasWalkthrough };
  }

  async function clear() {
    if (!(await confirm('cleanList'))) return;
    void cleaning.send({ shoppingListId, seen }, isListLost);
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.SHOPPING_LIST_CLEAR_LIST);
  }

  return (
    <View style={screenStyles.screen}>
      {entry.draft && (
        <ProductRow
          key={entry.rowKey}
          isEntry
          {...entry.draft}
          onChange={entry.edit}
          handleSubmitEditing={saveProduct}
        />
      )}
      <Rows value={rowOf}>
        <SectionList
          sections={places.map((group) => ({ ...group, key: String(group.completed) }))}
          keyExtractor={({ _id }) => _id}
          renderItem={({ item }) => (isHiddenByAge(item.data) ? null : <Row id={item._id} />)}
          renderSectionHeader={({ section: { completed, data } }) =>
            completed && data.length ? (
              <H6 role="heading" color={colors.TEXT_GREY_LIGHT} style={styles.completed}>
                {text(texts.completed, { amount: data.length })}
              </H6>
            ) : null
          }
          ListEmptyComponent={
            <ListPlaceholder phase={entry.isSaving && !entry.draft ? 'awaited' : phase} onRetry={fetchList}>
              {!entry.draft && (
                <Notice
                  picture={<EmptyBasket />}
                  title={text(texts.NoProductsAdded)}
                  text={text(texts.PacksShowHere)}
                />
              )}
            </ListPlaceholder>
          }
          refreshControl={refreshControl}
          scrollEnabled={!isSwiping}
          stickySectionHeadersEnabled={false}
          getItemLayout={placeOf}
          initialNumToRender={8}
          windowSize={seen.length > SOON_DRAWN ? 9 : 3}
          keyboardDismissMode={keyboardDismissMode}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={screenStyles.filling}
        />
      </Rows>
      {!isTyping && (
        <Footer>
          <Button
            isVisible={seen.length > 0}
            variant={BUTTON_VARIANTS.WARNING}
            inProgress={cleaning.isRunning}
            onPress={() => void clear()}
          >
            {text(texts.clearList)}
          </Button>
          <Button iconLeft="plus" onPress={() => setIsChoosing(true)}>
            {text(texts.addProduct)}
          </Button>
        </Footer>
      )}
      <SaveBar
        isNeeded={Boolean(entry.draft) || edits.hasEdits}
        saveText={text(savesEntry ? texts.saveProduct : texts.save)}
        canSave={savesEntry ? entry.canSave : edits.canSave}
        onSave={savesEntry ? saveProduct : saveEdits}
        onCancel={refresh}
      />
      <AddProductBottomSheet
        isVisible={isChoosing}
        onClose={() => setIsChoosing(false)}
        handleAddManually={() => {
          entry.open();
          setIsChoosing(false);
        }}
        addFromHistory={() => {
          navigate(SHOPPING_LIST_ADD_FROM_HISTORY, { shoppingListId, onGoBack: refresh });
          setIsChoosing(false);
        }}
      />
      <ShoppingListErrorPopup
        // A screen above has its own word for it.
        isVisible={isLost && isFocused}
        close={() => {
          stopEditing();
          dispatch(ShoppingListActions.getAllShoppingLists());
        }}
      />
    </View>
  );
}

/** The products of one list. Opened without a list, it gives way to the overview. */
export function ShoppingProductList({ _id, shoppingListName, updatedAt }: Known & { _id: string | undefined }) {
  const boxTouches = useSelect(selectInputPointerEvents);
  useOnMount(() => _id || replace(SHOPPING_LIST));
  return (
    !!_id && (
      <BoxTouches value={boxTouches}>
        <ProductList key={_id} shoppingListId={_id} shoppingListName={shoppingListName} updatedAt={updatedAt} />
      </BoxTouches>
    )
  );
}

/** So many rows are drawn as quickly as anybody swipes. Of a longer list more have to stand ready, which costs its opening. */
const SOON_DRAWN = 30;

const HEADING_HEIGHT = sizes.SPACING_M + textStyles.h6.lineHeight + sizes.SPACING_XS;

const styles = StyleSheet.create({
  gap: { height: ROW_HEIGHT },
  completed: {
    marginTop: sizes.SPACING_M,
    marginBottom: sizes.SPACING_XS,
    marginHorizontal: sizes.SPACING_BASE,
    textTransform: 'uppercase',
  },
});
