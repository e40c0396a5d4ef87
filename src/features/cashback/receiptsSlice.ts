import type { Reducer } from '@reduxjs/toolkit';
import type { VoucherIdInReceipt } from '#/api/records/userReceipt';
import type { Voucher } from '#/api/records/voucher';
import { actionSet } from '#/core/store/actionSet';
import { errorText, fetchSteps, unfetched, type FetchResult } from '#/core/store/fetchState';
import { change, type ExtraInfo, failWithInfo, request, requestOnce } from '#/core/store/requestActions';
import { on, onRequest, setFields, sliceReducer } from '#/core/store/sliceReducer';
import { UserActions } from '#/core/user/userSlice';
import type { ListedVoucher } from '#/features/coupons/availability';

/** As the screen that added it had it, mostly with its availability. */
export type CartVoucher = Voucher & Partial<ListedVoucher>;

export type CashbackCartEntry = { amount: number; data: CartVoucher };

/** By the coupon's id, in the order of adding. */
export type CashbackCart = Record<string, CashbackCartEntry>;

export type ReceiptPhotoFile = {
  uri: string;
  base64: string;
  isPdf?: boolean;
  /** Of a PDF, in bytes. */
  size?: number;
  width?: number;
  height?: number;
};

export type NewReceipt = {
  /** Each as often as it is claimed. */
  couponsIds: string[];
  photo: ReceiptPhotoFile;
  comment?: string;
  /** Not sent. */
  cart?: CashbackCart;
};

type OfReceipt<Fields = object> = Fields & { receiptId: string };

const defaults = {
  /** `data` are the cashback coupons. */
  ...unfetched<Voucher[]>([]),
  cart: {} as CashbackCart,
  /** Picked for the next receipt. */
  savedPhoto: null as ReceiptPhotoFile | null,
  receiptFormSubmitting: false,
  receiptFormSubmittingError: '' as string | null,
  receiptFormErrorExtraInfo: {} as ExtraInfo | null,
};

export type ReceiptsState = typeof defaults;

export const getInitialState = (overrides?: Partial<ReceiptsState>): ReceiptsState => ({ ...defaults, ...overrides });
export const initialState = getInitialState();

export const { actions: ReceiptsActions, types: ReceiptsTypes } = actionSet('Receipts/', {
  ...request('getVouchersReceipts')<object | undefined, FetchResult<Voucher[]>>(),
  getVouchersReceiptsFail: failWithInfo,

  cartSetAmount: (data: CartVoucher, amount: number) => ({ data, amount }),
  cartRemoveItem: (data: Pick<Voucher, 'id'>) => ({ data }),
  cartSetCustomVoucherData: (id: string, data?: CartVoucher) => ({ id, data }),
  cartReset: () => ({}),
  setCart: (cart: CashbackCart) => ({ cart }),
  cartClean: () => ({}),
  setSavedPhoto: (photo: ReceiptPhotoFile | null) => ({ photo }),

  ...requestOnce('createReceipt')<NewReceipt, string[] | undefined>(),
  createReceiptFail: failWithInfo,
  createReceiptError: (error?: unknown, extraInfo?: ExtraInfo) => ({ error, extraInfo }),
  ...change('updateReceiptImage')<OfReceipt<{ photo: ReceiptPhotoFile }>>(),
  updateReceiptImageFail: failWithInfo,
  ...change('commentReceipt')<OfReceipt<{ comment: string }>>(),
  commentReceiptFail: failWithInfo,
  ...change('deleteVouchersReceipt')<OfReceipt<{ vouchers: VoucherIdInReceipt[] }>>(),
  deleteVouchersReceiptFail: failWithInfo,
  ...change('deleteReceipt')<OfReceipt>(),
  clearError: () => ({}),
});

type Failure = { error: unknown; extraInfo?: ExtraInfo };

function startSubmitting(state: ReceiptsState) {
  state.inProgress = true;
  state.receiptFormSubmitting = true;
  state.receiptFormSubmittingError = '';
}

function endSubmitting(state: ReceiptsState) {
  state.inProgress = false;
  state.receiptFormSubmitting = false;
  state.receiptFormSubmittingError = '';
}

function clearError(state: ReceiptsState) {
  endSubmitting(state);
  state.receiptFormErrorExtraInfo = {};
}

/** What the service said earlier stays, unless it says something new. */
function failChange(state: ReceiptsState, { error, extraInfo }: Failure) {
  endSubmitting(state);
  state.receiptFormSubmittingError = error === undefined || error === null ? null : String(errorText(error));
  if (extraInfo && Object.keys(extraInfo).length) state.receiptFormErrorExtraInfo = extraInfo;
}

function failCreation(state: ReceiptsState, failure: Failure) {
  failChange(state, failure);
  state.receiptFormErrorExtraInfo = failure.extraInfo ?? null;
}

/** What has been added while it was on its way stays for the next receipt. */
function dropSent(state: ReceiptsState, { data: couponsIds }: { data: string[] | undefined }) {
  clearError(state);
  state.savedPhoto = null;
  for (const id of couponsIds ?? Object.keys(state.cart)) {
    const entry = state.cart[id];
    if (entry && couponsIds && entry.amount > 1) entry.amount -= 1;
    else delete state.cart[id];
  }
}

function dropDraft(state: ReceiptsState) {
  clearError(state);
  state.cart = {};
  state.savedPhoto = null;
}

const changeSteps = { start: startSubmitting, success: endSubmitting, fail: failChange, error: failChange };

export const receiptsReducer: Reducer<ReceiptsState> = sliceReducer(
  initialState,
  onRequest(ReceiptsActions, 'getVouchersReceipts', fetchSteps),

  on(ReceiptsActions.cartSetAmount, ({ cart }, { data, amount }) => {
    const entry = cart[data.id];
    if (!entry) cart[data.id] = { amount, data };
    else if (amount === 0) delete cart[data.id];
    else entry.amount = amount;
  }),
  on(ReceiptsActions.cartRemoveItem, ({ cart }, { data }) => {
    const entry = cart[data.id];
    if (entry?.amount === 1) delete cart[data.id];
    else if (entry) entry.amount -= 1;
  }),
  on(ReceiptsActions.cartSetCustomVoucherData, ({ cart }, { id, data }) => {
    const entry = cart[id];
    if (entry && data) entry.data = data;
    else if (entry) delete cart[id];
  }),
  on(ReceiptsActions.cartReset, setFields({ cart: {} })),
  on(ReceiptsActions.setCart, (state, { cart }) => {
    state.cart = cart;
  }),
  on(ReceiptsActions.cartClean, ({ cart }) => {
    for (const [id, { amount }] of Object.entries(cart)) if (amount === 0) delete cart[id];
  }),
  on(ReceiptsActions.setSavedPhoto, (state, { photo }) => {
    state.savedPhoto = photo;
  }),

  onRequest(ReceiptsActions, 'createReceipt', {
    start: startSubmitting,
    success: dropSent,
    fail: failCreation,
    error: failCreation,
  }),
  onRequest(ReceiptsActions, 'updateReceiptImage', {
    ...changeSteps,
    success: (state) => {
      clearError(state);
      state.savedPhoto = null;
    },
  }),
  onRequest(ReceiptsActions, ['commentReceipt', 'deleteVouchersReceipt'], changeSteps),
  on(ReceiptsActions.clearError, clearError),
  // The coupons are the same for the next user.
  on(UserActions.logout, dropDraft),
);
