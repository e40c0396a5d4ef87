/** What the classifier of station photos makes of the next ones. One that errs names a kind that nobody knows. */
export const CLASSIFIER_MOODS = ['Approves', 'Doubts', 'Refuses', 'Errs', 'Silent'] as const;

export type ClassifierMood = (typeof CLASSIFIER_MOODS)[number];
