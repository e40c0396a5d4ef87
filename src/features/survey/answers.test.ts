import type { SurveyQuestion } from '#/api/records/newsItem';
import { initialAnswer, isAnswered, toSurveyAnswer } from './answers';

const option = (value: string | number | boolean, selected = false) => ({ title: String(value), value, selected });

test.each<[Partial<SurveyQuestion> & { type: string }, sent: object | null]>([
  [{ type: 'RADIO', options: [option('a')] }, null],
  [{ type: 'RADIO', options: [option('a'), option(0, true)] }, { value: 0 }],
  [{ type: 'RADIO', options: [option(false, true)] }, { value: false }],
  [{ type: 'RADIO', options: [option('', true)], inputDefault: 'a' }, { value: 'a' }],
  [{ type: 'MULTICHECKBOX', options: [option('a')] }, null],
  [{ type: 'MULTICHECKBOX', options: [option('a', true), option('b'), option('c', true)] }, { values: ['a', 'c'] }],
  [{ type: 'INPUT' }, null],
  [{ type: 'INPUT', inputDefault: '  ' }, { value: '  ' }],
  [{ type: 'STARS' }, {}],
])('left untouched, %j sends %j', (given, sent) => {
  const question = { id: 'q', question: '?', options: [], ...given };
  const answer = initialAnswer(question);
  expect(isAnswered(question, answer) ? toSurveyAnswer(question, answer) : null).toEqual(
    sent && { question_id: 'q', ...sent },
  );
});
