import { getEndDate } from './challengeDates';

const PAST = '2020-03-17';
const FUTURE = '2999-03-17';

test.each<[Parameters<typeof getEndDate>, string | false]>([
  [[null, true, PAST, false], 'ENDED March 17'],
  [[null, true, FUTURE, false], 'ENDS March 17'],
  [[null, false, FUTURE, false], false],
  [[FUTURE, true, PAST, true], 'COMPLETE BY March 17'],
  [[null, true, FUTURE, true], false],
  [[FUTURE, true, FUTURE, true, true], false],
])('%j reads %s', (args, text) => expect(getEndDate(...args)).toBe(text));
