import { asList, type ServedList } from './lists';

type Prediction = [label: string, confidence: number];

type Answer = { results?: ServedList<Prediction[]> };

/** What the classifier sees in a station's photo: its answer's list, with what the first entry says on top. */
export type MlReview = Prediction[][] & {
  predicted_label?: string;
  predicted_confidence?: number;
  /** Confidence by label. */
  prediction_result: Record<string, number>;
};

export function normalizeMlReview<Body extends Answer>(body: Body): MlReview | Body {
  const results = asList(body.results);
  const [first] = results;
  if (!first) return body;
  const [best] = [...first].sort(([, one], [, other]) => other - one);
  return Object.assign(results, {
    ...(best && { predicted_label: best[0], predicted_confidence: best[1] }),
    prediction_result: Object.fromEntries(first),
  });
}
