/** What the machine that first looks at an uploaded receipt does. */
export const READER_MODES = ['Reads', 'Can’t read', 'Says nothing'] as const;
export type ReaderMode = (typeof READER_MODES)[number];

/** Why a human refuses a receipt's photo, by the codes that the app has words for. */
export const PHOTO_FAULTS = {
  receipt_cannot_read: 'Unreadable',
  receipt_photo_not_valid: 'Not a receipt',
  receipt_number_not_visible: 'No receipt number',
  receipt_store_not_visible: 'No store name',
  receipt_date_not_visible: 'No date',
  receipt_not_valid: 'Not valid',
  receipt_no_valid_products: 'None of the products',
};

/** A receipt is approved, but for a fault of its photo or one coupon that it doesn't bear out. */
export type ReceiptVerdict = { id: string; photoFault?: string; refusedClaim?: string };
