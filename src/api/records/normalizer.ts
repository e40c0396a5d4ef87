import type { ApiEnvelope, ResponseNormalizer } from '../rest/Api';

/** How the service sends a record. */
export type ServerDocument<Data> = {
  _id: string;
  data: Data;
  meta: { owner: string; timestamp: { createdAt: string; updatedAt: string } };
};

type Envelope = Omit<ApiEnvelope, 'result' | 'results'>;
export type ItemAnswer<Document> = Envelope & { result: Document };
export type ListAnswer<Document> = Envelope & { results: Document[] };

/** Reshapes successful answers. The others stay as the service sent them, for the error handler. */
export const onSuccess =
  <Body>(reshape: ResponseNormalizer<Body>): ResponseNormalizer<Body> =>
  (body, country, data) =>
    body.success ? reshape(body, country, data) : body;

type Order<Item> = (one: Item, other: Item) => number;

/** Makes a record of every listed document, in the service's order unless another is given. */
export const listOf = <Document, Item>(toItem: (document: Document) => Item, order?: Order<Item>) =>
  onSuccess(({ success, meta, results }: ListAnswer<Document>): ApiEnvelope<Item[]> => {
    const result = results.map((document) => toItem(document));
    return { success, meta, result: order ? result.sort(order) : result };
  });

export const byOrder: Order<{ order: number }> = (one, other) => one.order - other.order;
