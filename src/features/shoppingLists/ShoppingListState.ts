import type {
  ShoppingListInvitation,
  ShoppingListInviteLink,
  ShoppingListProduct,
  ShoppingListRecord,
} from '#/api/records/shoppingList';
import type { FetchResult } from '#/core/store/fetchState';
import type { WholeProduct } from './productValues';

export type ProductGroup = { completed: boolean; data: ShoppingListProduct[] };

/** Names only what the user has changed. The moment tells a change that is made again from a double press. */
export type ProductUpdate = {
  shoppingListId: string;
  productId: string;
  moment?: number;
  isShared?: boolean;
} & Partial<WholeProduct>;

/**
 * A list as its screen shows it: the open products first, then those that are ticked off. `order` has the ids of all as the
 * service has sent them, oldest first.
 */
export type GroupedShoppingList = ShoppingListRecord<ProductGroup> & { order?: string[] };

/** What the list button of a product card hands over. */
export type CardProduct = { code?: string; name?: string; image?: string };

export type InviteDetails = ShoppingListInvitation | { error: true };

export type ProductToast = {
  isAdd: boolean;
  isCreatedNewList: boolean;
  productName?: string;
  productImage?: string;
  shoppingListName: string;
};

const initialState = {
  /** All requests share it: the first one to end clears it. */
  inProgress: false,
  error: '' as unknown,
  errorExtraInfo: {} as unknown,
  etag: null as string | null,
  inProgressCreateListAddProduct: false,
  isProgressEndFetchingAllLists: false,

  /** Newest first. */
  shoppingLists: [] as ShoppingListRecord[],
  /** The one on screen, which may still be on its way. */
  openListId: '',
  currentShoppingList: null as GroupedShoppingList | null,
  /** Each that has been on screen, as it was then: a shop may have no reception. */
  seenShoppingLists: {} as Record<string, GroupedShoppingList | undefined>,
  /** The one that the list button of a product card works on. */
  activeShoppingList: null as ShoppingListRecord | null,
  /** Those that the service hasn't answered yet. */
  waitingUpdates: [] as ProductUpdate[],
  isAddProductModal: false,
  inputPointerEvents: 'none' as 'none' | 'auto',
  /** The user is no longer a member of the list on screen. */
  permissionError: false,

  isVisibleInvitingPopup: false,
  isVisibleErrorInvitingPopup: false,
  shoppingListInviteDetails: null as InviteDetails | null,
  /** Those put off with "Answer later". */
  postponedInviteDetails: null as ShoppingListInvitation[] | null,
  inviteLinkData: null as ShoppingListInviteLink | null,

  isAddNewShoppingListModel: false,
  /** The whole product that waits for the new list. */
  newShoppingListProductCode: null as CardProduct | '' | null,
  addRemoveProductToast: null as ProductToast | null,

  // The last answers. Screens take theirs from the request's callback.
  scannedProduct: null as CardProduct | null,
  scanAddProduct: null as FetchResult<unknown> | null,
  scanHistory: null as FetchResult<unknown> | [] | null,
};

export type ShoppingListState = typeof initialState;

export const getInitialState = (overrides?: Partial<ShoppingListState>) => ({ ...initialState, ...overrides });
