import type { Middleware } from '@reduxjs/toolkit';
import { renderHook, waitFor } from '@testing-library/react-native';
import { makeStore } from '#test/makeStore';
import { inStore } from '#test/renderIn';
import type { ShoppingListActions } from './shoppingListSlice';
import { useScanHistory } from './useScanHistory';

type Asked = ReturnType<typeof ShoppingListActions.scanHistory>;

test('scans that an age limit hides don’t keep the further pages away', async () => {
  const asked: number[] = [];
  const service: Middleware = () => () => (action) => {
    const { data, resolve } = action as Asked;
    asked.push(data.page);
    const gpcCategory = { age_restriction: data.page < 3 ? 18 : null };
    const results = Array.from({ length: 20 }, (_, index) => ({
      _id: `${data.page}/${index}`,
      data: { name: 'Drink', gpcCategory },
    }));
    setTimeout(() => resolve?.({ results, meta: { pages: 4 } }));
  };
  const store = makeStore({ middleware: service });
  const { result } = renderHook(useScanHistory, inStore(store));
  await waitFor(() => expect(result.current.phase).toBe('ready'));
  expect(result.current.scans.map(({ _id }) => _id.split('/')[0])).toEqual(Array(20).fill('3'));
  expect(asked).toEqual([1, 2, 3]);
});
