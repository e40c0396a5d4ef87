import type { Answer, ApiEnvelope, ResponseNormalizer } from '../rest/Api';
import { asList, type ServedList } from './lists';

/** How the service sends a record. */
export type ServerDocument<Data> = {
  _id: string;
  data: Data;
  meta: { owner: string; timestamp: { createdAt: string; updatedAt: string } };
};

type OptionalKeys<Fields> = { [Name in keyof Fields]-?: undefined extends Fields[Name] ? Name : never }[keyof Fields];

/** The record that a function makes of a document. A field that may be undefined may be missing too. */
export type RecordOf<Make extends (...given: never[]) => object, Fields = ReturnType<Make>> = Partial<Fields> &
  Omit<Fields, OptionalKeys<Fields>>;

type Envelope = Omit<ApiEnvelope, 'result' | 'results'>;
export type ItemAnswer<Document> = Envelope & { result: Document };
export type ListAnswer<Document> = Envelope & { results: Document[] };

/** For an answer that lists documents; `results` is a list, whatever the service has sent. */
export const fromListAnswer =
  <Document, Body>(reshape: (answer: ListAnswer<Document>, country: string) => Body): ResponseNormalizer<Body> =>
  (answer: Envelope & { results?: ServedList<Document> }, country) =>
    reshape({ ...answer, results: asList(answer.results) }, country);

type Order<Item> = (one: Item, other: Item) => number;

/** Makes one thing of all listed documents. */
export const fromDocuments = <Document, Result>(reshape: (documents: Document[], country: string) => Result) =>
  fromListAnswer(({ success, meta, results }: ListAnswer<Document>, country): Answer<Result> => ({
    success,
    meta,
    result: reshape(results, country),
  }));

/** Makes a record of every listed document, in the service's order unless another is given. */
export const listOf = <Document, Item>(toItem: (document: Document) => Item, order?: Order<Item>) =>
  fromDocuments((documents: Document[]) => {
    const items = documents.map((document) => toItem(document));
    return order ? items.sort(order) : items;
  });

/** For an endpoint whose `result` is a list that keeps the service's form. */
export const list =
  <Item>(): ResponseNormalizer<Answer<Item[]>> =>
  (answer: ItemAnswer<ServedList<Item>>) => ({ ...answer, result: asList(answer.result) });

/** For an endpoint whose `result` may be missing. */
export const itemOrNothing =
  <Item>(): ResponseNormalizer<Answer<Item | undefined>> =>
  (answer) =>
    answer;

/** For an endpoint whose `result` keeps the service's form. An answer without it can't be read. */
export const item =
  <Item>(): ResponseNormalizer<Answer<Item>> =>
  (answer: ItemAnswer<Item>) => {
    if (answer.result === undefined) throw new TypeError('The answer has no result');
    return answer;
  };

/** For an endpoint that only says yes or no. */
export const nothing: ResponseNormalizer<Answer<undefined>> = (answer: ApiEnvelope) => ({
  ...answer,
  result: undefined,
});

export const byOrder: Order<{ order: number }> = (one, other) => one.order - other.order;
