export const LONGEST_NAME = 200;
export const LARGEST_AMOUNT = 99;

/** What a row lets the user type. */
export type ProductValues = { name: string; amount: number };

export const isValidAmount = (amount: number) => amount >= 1 && amount <= LARGEST_AMOUNT;

export const areValid = ({ name, amount }: ProductValues) => name !== '' && isValidAmount(amount);
