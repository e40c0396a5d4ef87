import { asList, type Served } from './lists';
import { listOf, type ItemAnswer, type ListAnswer } from './normalizer';
import type { Picture } from './Picture';

type AgeLimited = { gpcCategory?: { age_restriction?: number | null } | null };

export type ShoppingListProduct = {
  _id: string;
  data: AgeLimited & {
    /** "-" for a product without a name. */
    name: string;
    amount: number;
    /** Ticked off. */
    completed: boolean;
    image?: string | Picture;
    /** The barcode. What was typed by hand has none. */
    code?: string;
  };
};

export type ShoppingListMember = {
  accountId: number;
  fullname?: string;
  email?: string;
  img?: Picture;
  creator?: boolean;
};

/** A shared shopping list, as the service sends it. Products come only with a list that is fetched by its id. */
export type ShoppingListRecord<Product = ShoppingListProduct> = {
  _id: string;
  data: { name: string; members: ShoppingListMember[]; count_products?: number; products?: Product[] };
  meta?: { timestamp: { createdAt: string; updatedAt: string } };
};

/** `_id` is that of the list. */
export type ShoppingListInvitation = {
  _id: string;
  data: { name: string; creator?: { fullname?: string; img?: Picture } };
};

export type ShoppingListInviteLink = { data: { invite_link: string } };

/** What the service knows of a barcode. */
export type KnownProduct = AgeLimited & { name: string; code?: string; image?: string };

/** One scan of the user's history. */
export type HistoryScan = { _id: string; data: KnownProduct; meta?: { timestamp?: { createdAt?: string } } };

export type ScanHistoryPage = { results: HistoryScan[]; meta?: { pages?: number } };

const toShoppingList = (list: ShoppingListRecord): ShoppingListRecord => ({
  ...list,
  data: { ...list.data, members: asList(list.data.members) },
});

export const normalizeShoppingLists = listOf(toShoppingList);

/** One list with its products; none when the user has no list. */
export const normalizeShoppingList = ({ result, ...envelope }: ItemAnswer<ShoppingListRecord | undefined>) => ({
  ...envelope,
  result: result && toShoppingList({ ...result, data: { ...result.data, products: asList(result.data.products) } }),
});

/** An invitation may say nothing but to which list. */
export const normalizeListInvitation = ({
  result,
  ...envelope
}: ItemAnswer<Served<ShoppingListInvitation, 'data'>>) => ({
  ...envelope,
  result: { ...result, data: result.data ?? { name: '' } },
});

/** A page of the user's scans. Without its product a scan is nothing to choose. */
export const normalizeScanHistory = ({ meta, results }: Partial<ListAnswer<HistoryScan>>) => ({
  result: { meta, results: asList(results).filter(({ data }) => data) },
});
