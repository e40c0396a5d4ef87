import type { ShoppingListProduct } from '#/api/records/shoppingList';
import type { WholeProduct } from './productValues';
import type { ProductGroup } from './ShoppingListState';

const bothGroups = (productsOf: (completed: boolean) => ShoppingListProduct[]): ProductGroup[] =>
  [false, true].map((completed) => ({ completed, data: productsOf(completed) }));

export const productsIn = (groups: ProductGroup[] = []) => groups.flatMap(({ data }) => data);

/** The open products and then the completed ones, each newest first. */
export const groupProducts = (products: ShoppingListProduct[]) =>
  bothGroups((completed) => products.filter(({ data }) => Boolean(data.completed) === completed).reverse()).filter(
    ({ data }) => data.length,
  );

/** A product keeps its place, or goes to the top of the other group. */
export function withChangedProduct(groups: ProductGroup[], id: string, changes: Partial<WholeProduct>) {
  const stored = productsIn(groups).find(({ _id }) => _id === id);
  if (!stored) return groups;
  const changed = { ...stored, data: { ...stored.data, ...changes } };
  return bothGroups((completed) => {
    const products = groups.find((group) => group.completed === completed)?.data ?? [];
    if (completed !== Boolean(changed.data.completed)) return products.filter((product) => product !== stored);
    return products.includes(stored) ? products.map((one) => (one === stored ? changed : one)) : [changed, ...products];
  });
}

/**
 * Each group newest first, as it will be fetched: a tick moves its row only once, and who takes it back finds the row where
 * it was.
 */
export function inOrder(groups: ProductGroup[], order: string[] = []): ProductGroup[] {
  const places = new Map(order.map((id, place) => [id, place]));
  const placeOf = ({ _id }: ShoppingListProduct) => places.get(_id) ?? order.length;
  return groups.map(({ completed, data }) => ({
    completed,
    data: [...data].sort((one, other) => placeOf(other) - placeOf(one)),
  }));
}

export function withoutProduct(groups: ProductGroup[], id: string) {
  const left = groups.map((group) => ({ ...group, data: group.data.filter(({ _id }) => _id !== id) }));
  return productsIn(left).length ? left : [];
}
