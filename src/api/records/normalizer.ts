import type { ApiEnvelope, ResponseNormalizer } from '../rest/Api';
import { asList, type ServedList } from './lists';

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

/** The same for an answer that lists documents; `results` is a list, whatever the service has sent. */
export const onList = <Document, Body>(reshape: (answer: ListAnswer<Document>, country: string) => Body) =>
  onSuccess((answer: ListAnswer<Document>, country) =>
    reshape({ ...answer, results: asList(answer.results) }, country),
  );

type Order<Item> = (one: Item, other: Item) => number;

/** Makes a record of every listed document, in the service's order unless another is given. */
export const listOf = <Document, Item>(toItem: (document: Document) => Item, order?: Order<Item>) =>
  onList(({ success, meta, results }: ListAnswer<Document>): ApiEnvelope<Item[]> => {
    const result = results.map((document) => toItem(document));
    return { success, meta, result: order ? result.sort(order) : result };
  });

/** For an endpoint whose `result` is a list that keeps the service's form. */
export const plainList = <Item>() =>
  onSuccess((body: ItemAnswer<ServedList<Item>>): ApiEnvelope<Item[]> => ({ ...body, result: asList(body.result) }));

export const byOrder: Order<{ order: number }> = (one, other) => one.order - other.order;
