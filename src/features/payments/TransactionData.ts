import type { transactionTypes } from '#/core/constants';

export const transactionType = {
  DONATIONS: 'donations',
  /** A withdrawal to a bank account that was typed by hand. */
  REDEEMS: 'redeems',
  REDEEMS_TRUSTLY: 'redeems_trustly',
  REDEEMS_PAYPAL: 'redeems_paypal',
  TRANSFERS: 'transfers',
  REFERRAL: 'referral',
  DONATION_CAMPAIGN: 'donation_campaign',
} as const satisfies Partial<typeof transactionTypes>;

export const transactionStatus = { FAIL: 'FAIL' } as const;

export type OwnBalance = { balance_id: number; account_id: number };

/** One movement of money or Coins, as it is signed and sent. */
export type TransactionData = {
  source: OwnBalance;
  /** The user's own balance for a withdrawal. */
  target: { account_email: string } | OwnBalance;
  value: {
    type: (typeof transactionType)[keyof typeof transactionType];
    /** In the service's base currency; negative for a withdrawal. */
    cash: number;
    /** A transfer of Coins sends the text that was typed. */
    points: number | string;
    /** The payout account of a withdrawal; the user's own account in a campaign donation. */
    account_id?: number;
    donation_campaign_id?: string;
    receipt_id?: string;
    /** These two are added just before signing. */
    deviceUID?: string;
    country_code?: string;
  };
};
