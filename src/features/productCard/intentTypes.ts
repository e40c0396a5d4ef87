/** The rewards that the service suggests for a product, as it names them. */
export const TYPES = {
  CASHBACK: 'CASHBACK',
  LOTTERY: 'LOTTERY',
  COUPON: 'COUPON',
  CHALLENGE: 'CHALLENGE',
  OWNER_CATEGORY: 'OWNER_CATEGORY',
} as const;
