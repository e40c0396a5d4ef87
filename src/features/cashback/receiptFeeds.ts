import type { RootState } from '#/app/reducers';
import type { UserReceipt } from '#/api/records/userReceipt';
import { RECEIPT_IMAGE_STATUSES, RECEIPT_VOUCHER_STATUSES } from '#/core/constants';
import { selectISData } from '#/core/infiniteScroll/infiniteScrollSelectors';
import { ISActions } from '#/core/infiniteScroll/infiniteScrollSlice';

export const PENDING_FEED = 'userReceiptsPending';
export const USED_FEED = 'userReceiptsUsed';
export type ReceiptFeed = typeof PENDING_FEED | typeof USED_FEED;

/** All of a feed comes with its first page. */
export const loadReceipts = (feed: ReceiptFeed) => ISActions.getIsData(feed, { limit: 1000 });

export const selectReceiptsOf = (feed: ReceiptFeed) => (state: RootState) => selectISData(feed)(state) as UserReceipt[];

/** The photo that counts. */
export const extractReceiptPhoto = ({ data }: UserReceipt) => data.images.at(-1);

export const isPhotoApproved = (receipt: UserReceipt) =>
  extractReceiptPhoto(receipt)?.status?.status === RECEIPT_IMAGE_STATUSES.APPROVED;

export const checkAllVouchersPhotoApproved = (receipt: UserReceipt) =>
  isPhotoApproved(receipt) &&
  receipt.data.vouchers.every(({ status }) => status?.status === RECEIPT_VOUCHER_STATUSES.APPROVED);
