import { TokenActions } from '#/core/token/tokenSlice';
import { every, inTurn, latest } from '#/core/workflow/watch';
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
  resumeUpdatesSaga,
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
  inTurn(Actions.updateProduct, updateProductSaga),
  every(TokenActions.setAuthTokenSuccess, resumeUpdatesSaga),
  every(Actions.deleteProduct, deleteProductSaga),
  every(Actions.removeMemberFromShoppingList, removeMemberFromShoppingListSaga),
  inTurn(Actions.updateShoppingList, updateShoppingListSaga),
  inTurn(Actions.deleteShoppingList, deleteShoppingListSaga),
  inTurn(Actions.leaveShoppingList, leaveShoppingListSaga),
  latest(Actions.getShoppingListById, getShoppingListByIdSaga),
  latest(Actions.getShoppingListByIdSuccess, getShoppingListByIdSuccessSaga),
  inTurn(Actions.cleanShoppingList, cleanShoppingListSaga),
  latest(Actions.getAllShoppingLists, getAllShoppingListsSaga),
  inTurn(Actions.addShoppingList, addShoppingListSaga),
  inTurn(Actions.acceptInvite, acceptInviteSaga),
  latest(Actions.getInviteLink, getInviteLinkSaga),
  latest(Actions.getInviteDetails, getInviteDetailsSaga),
  inTurn(Actions.scanShoppingList, shoppingListScanSaga),
  inTurn(Actions.scanShoppingAddProduct, scanShoppingAddProductSaga),
  latest(Actions.scanHistory, scanHistorySaga),
  inTurn(Actions.addProductFromHistory, addProductFromHistorySaga),
  inTurn(Actions.addScannedItemToShoppingList, addScannedItemToShoppingListSaga),
  latest(Actions.setActiveShoppingList, setActiveShoppingListSaga),
  inTurn(Actions.handleShoppingCartButtonPressInProductCard, handleShoppingCartButtonPressInProductCartSaga),
  inTurn(Actions.createNewShoppingListAndAddProduct, createNewShoppingListAndAddProductSaga),
];

export default shoppingListWatchers;
