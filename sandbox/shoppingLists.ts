import { memberDocuments } from './members';
import { newId } from './newId';
import { Refusal } from './Refusal';
import { categoryOf, newScan } from './scan';
import type { ListProduct, ShoppingList } from './seed/shoppingLists';
import type { User } from './seed/users';
import type { SandboxState } from './state';

const LONGEST_NAME = 200;
const LARGEST_AMOUNT = 99;

/** Oldest first. */
export const listsOf = ({ shoppingLists }: SandboxState, user: User) =>
  shoppingLists.filter(({ members }) => members.includes(user.id));

/** A list that is gone and one of other people get the same answer. */
export function findAsMember(state: SandboxState, user: User, id: string): ShoppingList {
  const list = listsOf(state, user).find((one) => one.id === id);
  if (!list) throw new Refusal('shoppingList_not_owned', 'You don’t have access to the shopping list.');
  return list;
}

export function findAsCreator(state: SandboxState, user: User, id: string): ShoppingList {
  const list = findAsMember(state, user, id);
  if (list.owner !== user.id) throw new Refusal('shoppingList_not_creator', 'Only the list’s admin can do this.');
  return list;
}

export const change = (list: ShoppingList, changes: Partial<ShoppingList>) =>
  Object.assign(list, changes, { updatedAt: new Date().toISOString() });

export function checkedName(name: unknown): string {
  if (typeof name === 'string' && name && name.length <= LONGEST_NAME) return name;
  throw new Refusal('shoppingList_invalid_name', `A name has 1 to ${LONGEST_NAME} characters.`);
}

export function checkedAmount(amount: unknown): number {
  if (typeof amount === 'number' && Number.isInteger(amount) && amount >= 1 && amount <= LARGEST_AMOUNT) return amount;
  throw new Refusal('shoppingList_invalid_amount', `An amount lies between 1 and ${LARGEST_AMOUNT}.`);
}

export function findProduct({ products }: ShoppingList, id: string): ListProduct {
  const product = products.find((one) => one.id === id);
  if (!product) throw new Refusal('shoppingList_product_not_found', 'This product is not on the list any more.');
  return product;
}

/** What the service knows of a barcode. */
export function describeCode({ packages }: SandboxState, code: string) {
  const product = packages.find((one) => one.code === code) ?? null;
  const gpcCategory = categoryOf(newScan({ owner: 0, code, product }));
  return { code, name: product?.name ?? '-', image: product?.image, gpcCategory };
}

/** Adds all or none. A barcode that is still to be bought gets a larger amount, and no second row. */
export function addProducts(state: SandboxState, list: ShoppingList, given: Record<string, unknown>[]): ShoppingList {
  const added = given.map(({ name, amount, code }): ListProduct => {
    const known = typeof code === 'string' && code ? describeCode(state, code) : undefined;
    const checked = { name: checkedName(name ?? known?.name), amount: checkedAmount(amount) };
    return { id: newId(), ...checked, completed: false, code: known?.code };
  });
  for (const product of added) {
    const same = list.products.find(({ code, completed }) => code && code === product.code && !completed);
    if (same) same.amount = Math.min(same.amount + product.amount, LARGEST_AMOUNT);
    else list.products.push(product);
  }
  return change(list, {});
}

/** As the overview gets it: without its products. */
export function listSummary(state: SandboxState, list: ShoppingList) {
  const { id, name, owner, products, createdAt, updatedAt } = list;
  return {
    _id: id,
    data: { name, members: memberDocuments(state, list), count_products: products.length },
    meta: { owner: String(owner), timestamp: { createdAt, updatedAt } },
  };
}

export function listDocument(state: SandboxState, list: ShoppingList) {
  const summary = listSummary(state, list);
  const products = list.products.map(({ id, ...product }) => ({
    _id: id,
    data: { ...(product.code && describeCode(state, product.code)), ...product },
  }));
  return { ...summary, data: { ...summary.data, products } };
}
