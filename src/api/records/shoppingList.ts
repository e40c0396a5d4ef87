import type { Picture } from './Picture';

export type ShoppingListProduct = {
  _id: string;
  data: {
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
  data: { name: string; members?: ShoppingListMember[]; count_products?: number; products?: Product[] };
  meta?: { timestamp: { createdAt: string; updatedAt: string } };
};

/** `_id` is that of the list. */
export type ShoppingListInvitation = {
  _id: string;
  data: { name: string; creator?: { fullname?: string; img?: Picture } };
};

export type ShoppingListInviteLink = { data: { invite_link: string } };
