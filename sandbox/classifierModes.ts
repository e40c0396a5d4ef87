/** What the classifier of station photos makes of the next ones. One that errs names a kind that nobody knows. */
export const CLASSIFIER_MODES = ['Approves', 'Doubts', 'Refuses', 'Errs', 'Silent'] as const;

export type ClassifierMode = (typeof CLASSIFIER_MODES)[number];
