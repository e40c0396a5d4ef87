import { act, renderHook } from '@testing-library/react-native';
import { AppActions } from '#/core/app/appSlice';
import { TokenActions } from '#/core/token/tokenSlice';
import { makeStore, recordActions } from '#test/makeStore';
import { inStore } from '#test/renderIn';
import { NewPackageActions } from './newPackageSlice';
import { useLoadMaterials } from './useLoadMaterials';

test('materials that a network was too weak for come with the next one', () => {
  const { record, timesOf } = recordActions();
  const store = makeStore({ middleware: record });
  store.dispatch(TokenActions.setAuthTokenSuccess());
  renderHook(useLoadMaterials, inStore(store));
  act(() => void store.dispatch(NewPackageActions.getPackageMaterialsError('lost')));
  expect(timesOf(NewPackageActions.getPackageMaterials)).toBe(1);
  act(() => void store.dispatch(AppActions.setIsOnline({ networkType: 'wifi' })));
  expect(timesOf(NewPackageActions.getPackageMaterials)).toBe(2);
});
