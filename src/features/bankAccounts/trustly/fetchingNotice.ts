/** The `type` by which the notice that stands for an awaited account is found among the others. */
export const FETCHING_NOTICE = 'fetchingBankAccount';
