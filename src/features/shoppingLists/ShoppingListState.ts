import type {
  ShoppingListInvitation,
  ShoppingListInviteLink,
  ShoppingListProduct,
  ShoppingListRecord,
} from '#/api/records/shoppingList';
import type { FetchResult, FetchState } from '#/core/store/fetchState';
import type { WholeProduct } from './productValues';

export type ProductGroup = { completed: boolean; data: ShoppingListProduct[] };

/** Names only what the user has changed. The moment tells a change that is made again from a double press. */
export type ProductUpdate = { shoppingListId: string; productId: string; moment?: number } & Partial<WholeProduct>;

/** A list as its screen shows it: the open products first, then those that are ticked off. */
export type GroupedShoppingList = ShoppingListRecord<ProductGroup>;

/** What the cart button of a product card hands over. */
export type CardProduct = { code?: string; name?: string; image?: string };

export type InviteDetails = ShoppingListInvitation | { error: true };

export type ProductToast = {
  isAdd: boolean;
  isCreatedNewList: boolean;
  productName?: string;
  productImage?: string;
  shoppingListName: string;
};

/** All requests share `inProgress`: the first one to end clears it. */
export type ShoppingListState = Omit<FetchState, 'data'> & {
  inProgressCreateListAddProduct: boolean;
  isProgressEndFetchingAllLists: boolean;

  /** Newest first. */
  shoppingLists: ShoppingListRecord[];
  /** The one on screen. */
  currentShoppingList: GroupedShoppingList | null;
  /** The one that the cart button of a product card works on. */
  activeShoppingList: ShoppingListRecord | null;
  /** Those that the service hasn't answered yet. */
  waitingUpdates: ProductUpdate[];
  isAddProductModal: boolean;
  inputPointerEvents: 'none' | 'auto';
  /** The user is no longer a member of the list on screen. */
  permissionError: boolean;

  isVisibleInvitingPopup: boolean;
  isVisibleErrorInvitingPopup: boolean;
  shoppingListInviteDetails: InviteDetails | null;
  /** Those put off with "Answer later". */
  postponedInviteDetails: ShoppingListInvitation[] | null;
  inviteLinkData: ShoppingListInviteLink | null;

  isAddNewShoppingListModel: boolean;
  /** The whole product that waits for the new list. */
  newShoppingListProductCode: CardProduct | '' | null;
  addRemoveProductToast: ProductToast | null;

  // The last answers. Screens take theirs from the request's callback.
  scannedProduct: CardProduct | null;
  scanAddProduct: FetchResult<unknown> | null;
  scanHistory: FetchResult<unknown> | [] | null;
};

export const getInitialState = (overrides?: Partial<ShoppingListState>): ShoppingListState => ({
  inProgress: false,
  error: '',
  errorExtraInfo: {},
  etag: null,
  inProgressCreateListAddProduct: false,
  isProgressEndFetchingAllLists: false,
  shoppingLists: [],
  currentShoppingList: null,
  activeShoppingList: null,
  waitingUpdates: [],
  isAddProductModal: false,
  inputPointerEvents: 'none',
  permissionError: false,
  isVisibleInvitingPopup: false,
  isVisibleErrorInvitingPopup: false,
  shoppingListInviteDetails: null,
  postponedInviteDetails: null,
  inviteLinkData: null,
  isAddNewShoppingListModel: false,
  newShoppingListProductCode: null,
  addRemoveProductToast: null,
  scannedProduct: null,
  scanAddProduct: null,
  scanHistory: null,
  ...overrides,
});
