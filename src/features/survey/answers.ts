import type { OptionValue, SurveyQuestion } from '#/api/records/newsItem';
import { SURVEY_QUESTION_TYPES } from '#/core/constants';
import type { SurveyAnswer } from './surveySlice';

const { RADIO, INPUT, MULTICHECKBOX } = SURVEY_QUESTION_TYPES;

/** What a question's input holds; nothing while no option is chosen. */
export type Answer = OptionValue | OptionValue[] | undefined;

export function initialAnswer({ type, options, inputDefault }: SurveyQuestion): Answer {
  const selected = options.filter((option) => option.selected).map(({ value }) => value);
  if (type === MULTICHECKBOX) return selected;
  if (type === INPUT) return inputDefault || '';
  if (type !== RADIO) return undefined;
  const [first = ''] = selected;
  return first === '' ? inputDefault || undefined : first;
}

/** A question of an unknown type has no input, so it must not hold the user up. */
export function isAnswered({ type }: SurveyQuestion, answer: Answer) {
  if (Array.isArray(answer)) return answer.length > 0;
  if (type === INPUT) return Boolean(answer);
  return type !== RADIO || answer !== undefined;
}

export const toSurveyAnswer = ({ id }: SurveyQuestion, answer: Answer): SurveyAnswer =>
  Array.isArray(answer) ? { question_id: id, values: answer } : { question_id: id, value: answer };
