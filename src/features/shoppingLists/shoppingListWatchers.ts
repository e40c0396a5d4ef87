import { every, latest, leading } from '#/core/workflow/watch';
import {
  addScannedItemToShoppingListSaga,
  createNewShoppingListAndAddProductSaga,
  handleShoppingCartButtonPressInProductCartSaga,
  setActiveShoppingListSaga,
} from './cartWorkflows';
import { acceptInviteSaga, getInviteDetailsSaga, getInviteLinkSaga } from './invitationWorkflows';
import {
  addProductManuallySaga,
  addShoppingListSaga,
  cleanShoppingListSaga,
  deleteProductSaga,
  deleteShoppingListSaga,
  getAllShoppingListsSaga,
  getShoppingListByIdSaga,
  getShoppingListByIdSuccessSaga,
  leaveShoppingListSaga,
  removeMemberFromShoppingListSaga,
  updateProductSaga,
  updateShoppingListSaga,
} from './listWorkflows';
import {
  addProductFromHistorySaga,
  scanHistorySaga,
  scanShoppingAddProductSaga,
  shoppingListScanSaga,
} from './scanWorkflows';
import { ShoppingListActions as Actions } from './shoppingListSlice';

export const shoppingListWatchers = () => [
  every(Actions.addProductManually, addProductManuallySaga),
  every(Actions.updateProduct, updateProductSaga),
  every(Actions.deleteProduct, deleteProductSaga),
  every(Actions.removeMemberFromShoppingList, removeMemberFromShoppingListSaga),
  latest(Actions.updateShoppingList, updateShoppingListSaga),
  latest(Actions.deleteShoppingList, deleteShoppingListSaga),
  latest(Actions.leaveShoppingList, leaveShoppingListSaga),
  latest(Actions.getShoppingListById, getShoppingListByIdSaga),
  latest(Actions.getShoppingListByIdSuccess, getShoppingListByIdSuccessSaga),
  latest(Actions.cleanShoppingList, cleanShoppingListSaga),
  latest(Actions.getAllShoppingLists, getAllShoppingListsSaga),
  latest(Actions.addShoppingList, addShoppingListSaga),
  latest(Actions.acceptInvite, acceptInviteSaga),
  latest(Actions.getInviteLink, getInviteLinkSaga),
  latest(Actions.getInviteDetails, getInviteDetailsSaga),
  latest(Actions.scanShoppingList, shoppingListScanSaga),
  latest(Actions.scanShoppingAddProduct, scanShoppingAddProductSaga),
  latest(Actions.scanHistory, scanHistorySaga),
  latest(Actions.addProductFromHistory, addProductFromHistorySaga),
  latest(Actions.addScannedItemToShoppingList, addScannedItemToShoppingListSaga),
  latest(Actions.setActiveShoppingList, setActiveShoppingListSaga),
  leading(Actions.handleShoppingCartButtonPressInProductCard, handleShoppingCartButtonPressInProductCartSaga),
  latest(Actions.createNewShoppingListAndAddProduct, createNewShoppingListAndAddProductSaga),
];

export default shoppingListWatchers;
