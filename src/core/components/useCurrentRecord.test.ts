import { renderHook } from '@testing-library/react-native';
import { useCurrentRecord } from './useCurrentRecord';

type Charity = { id?: string; _id?: string; name: string };

const follow = (opened: Charity, ...lists: Charity[][]) => {
  const [first = [], ...later] = lists;
  const { result, rerender } = renderHook((list: Charity[]) => useCurrentRecord(opened, list)?.name, {
    initialProps: first,
  });
  return [result.current, ...later.map((list) => (rerender(list), result.current))];
};

test.each(['id', '_id'])('a record with an %s is as its list has it, and goes with it', (key) => {
  const [bees, owls] = ['bees', 'owls'].map((id) => (name: string) => ({ [key]: id, name }));
  const names = follow(bees!('opened'), [bees!('older')], [owls!('other'), bees!('newer')], [owls!('other')]);
  expect(names).toEqual(['opened', 'newer', undefined]);
});

test('a record that its list has never had stays', () => {
  expect(follow({ id: 'bees', name: 'opened' }, [], [{ id: 'owls', name: 'other' }])).toEqual(['opened', 'opened']);
});
