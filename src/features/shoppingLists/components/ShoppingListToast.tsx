import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';
import { navigate } from '#/core/navigation/navigationService';
import { SHOPPING_LIST } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { Overlay } from '#/ui/blocks/Overlay';
import { AccessibleView } from '#/ui/layout/AccessibleView';
import { selectAddRemoveProductToast } from '../shoppingListSelectors';
import { ShoppingListActions } from '../shoppingListSlice';
import { ToasterComponent } from './ToasterComponent';

const SHOWN_FOR = 2000;

type Props = {
  /** Over the backdrop of a product's card: it shows every change. */
  isBackdropToast?: boolean;
  /** Over the whole app: it shows only a new list, whose card has closed. */
  isMainScanner?: boolean;
  /** Closes the card, when a press leads away. */
  onDismiss?: () => void;
};

/** Confirms what the list button of a product's card has done, and leads to the lists. */
export function ShoppingListToast({ isBackdropToast = false, isMainScanner = false, onDismiss }: Props) {
  const dispatch = useDispatch();
  const toast = useSelect(selectAddRemoveProductToast);

  useEffect(() => {
    if (!toast) return;
    const timer = setTimeout(() => dispatch(ShoppingListActions.setAddRemoveProductToast(null)), SHOWN_FOR);
    return () => clearTimeout(timer);
  }, [toast, dispatch]);

  function openLists() {
    dispatch(ShoppingListActions.setAddRemoveProductToast(null));
    onDismiss?.();
    navigate(SHOPPING_LIST);
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.SHOPPING_LIST_NAVIGATION, { type: 'ProductCardToaster' });
  }

  if (!toast || !(isBackdropToast || (isMainScanner && toast.isCreatedNewList))) return null;
  return (
    <AccessibleView component={Overlay} role="alert" style={styles.overSheet}>
      <ToasterComponent toast={toast} toastClick={openLists} />
    </AccessibleView>
  );
}

const styles = StyleSheet.create({
  overSheet: { zIndex: 1 },
});
