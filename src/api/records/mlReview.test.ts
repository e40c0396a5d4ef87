import { normalizeMlReview } from './mlReview';

test('a photo review names its best guess', () => {
  const first: [string, number][] = [
    ['no_station', 0.2],
    ['private_bin', 0.7],
  ];
  const review = normalizeMlReview({ results: [first] });
  expect([...(review as unknown[])]).toEqual([first]);
  expect(review).toMatchObject({
    predicted_label: 'private_bin',
    predicted_confidence: 0.7,
    prediction_result: { no_station: 0.2, private_bin: 0.7 },
  });
});

test('a review without guesses names none, and an empty one stays as it is', () => {
  expect(Object.keys(normalizeMlReview({ results: [[]] }))).toEqual(['0', 'prediction_result']);
  const empty = { results: [] };
  expect(normalizeMlReview(empty)).toBe(empty);
});
