/** Rounds to a whole number, but keeps an amount that would round to nothing. */
export const removeDecimals = (amount: number) => Math.round(amount) || amount;
