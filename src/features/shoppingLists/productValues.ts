import type { ShoppingListProduct } from '#/api/records/shoppingList';
import { nameOrCode } from '#/core/text/nameOrCode';
import type { ProductUpdate } from './ShoppingListState';

export const LONGEST_NAME = 200;
export const LARGEST_AMOUNT = 99;

/** What a row lets the user type. */
export type ProductValues = { name: string; amount: number };

/** A product as it is written back. */
export type WholeProduct = ProductValues & { completed: boolean };

export const isValidAmount = (amount: number) => amount >= 1 && amount <= LARGEST_AMOUNT;

export const areValid = ({ name, amount }: ProductValues) => name !== '' && isValidAmount(amount);

export const valuesOf = (data: Partial<ShoppingListProduct['data']> = {}): WholeProduct => ({
  name: nameOrCode(data) ?? data.name ?? '',
  amount: data.amount ?? 1,
  completed: Boolean(data.completed),
});

export function changesIn(update: ProductUpdate): Partial<WholeProduct> {
  const { shoppingListId: _list, productId: _product, moment: _moment, isShared: _isShared, ...changes } = update;
  return changes;
}
