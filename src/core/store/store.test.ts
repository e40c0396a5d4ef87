import { actionSet } from './actionSet';
import { fetchError, fetchFail, fetchStart, fetchSuccess, type FetchState } from './fetchState';
import { on, sliceReducer } from './sliceReducer';
import { StoreEntity } from './StoreEntity';

const entity = new StoreEntity({
  entityName: 'productCategories',
  entityInitialValue: [] as string[],
  actionsPrefix: 'NewPackage/',
  withEtag: true,
});

const { actions, types } = actionSet('NewPackage/', {
  ...entity.actionDefinitions,
  rename: (index: number, name: string) => ({ index, name }),
  logout: () => ({}),
});

const reduce = sliceReducer(
  entity.initialState,
  entity.actions,
  on(actions.rename, (state, { index, name }) => {
    state.productCategories[index] = name;
  }),
  on(actions.logout, () => entity.initialState),
);

const start = reduce(undefined, { type: 'start' });

test('names types after their creators', () => {
  const type: 'NewPackage/GET_PRODUCT_CATEGORIES_SUCCESS' = types.GET_PRODUCT_CATEGORIES_SUCCESS;
  expect(actions.getProductCategoriesSuccess.type).toBe(type);
  expect(actions.rename(1, 'Cans')).toEqual({ type: 'NewPackage/RENAME', index: 1, name: 'Cans' });
});

describe('StoreEntity', () => {
  const loaded = reduce(start, actions.getProductCategoriesSuccess({ data: ['a'], etag: 'e1', isChanged: true }));

  test('a changed answer brings data and etag, an unchanged one keeps both', () => {
    expect(loaded).toMatchObject({ productCategories: ['a'], productCategoriesEtag: 'e1' });
    const running = reduce(loaded, actions.getProductCategories());
    expect(running.productCategoriesInProgress).toBe(true);
    expect(reduce(running, actions.getProductCategoriesSuccess({ data: [], etag: 'e2', isChanged: false }))).toEqual(
      loaded,
    );
  });

  test('an empty list is data, an absent answer is not', () => {
    const success = (data: unknown) =>
      reduce(loaded, actions.getProductCategoriesSuccess({ data: data as string[], etag: 'e2', isChanged: true }));
    expect(success([])).toMatchObject({ productCategories: [], productCategoriesEtag: 'e2' });
    expect(success(undefined)).toMatchObject({ productCategories: ['a'], productCategoriesEtag: 'e2' });
  });

  test('failures end the request and keep the data', () => {
    expect(reduce(loaded, actions.getProductCategoriesError(new Error('down')))).toMatchObject({
      productCategories: ['a'],
      productCategoriesError: 'down',
      productCategoriesInProgress: false,
    });
    expect(reduce(loaded, actions.getProductCategoriesFail('refused')).productCategoriesError).toBe('refused');
  });

  test('clearing leaves an empty list and no etag', () => {
    expect(reduce(loaded, actions.clearProductCategories())).toEqual(start);
  });
});

test('a step changes nothing but its own fields', () => {
  const loaded = reduce(start, actions.getProductCategoriesSuccess({ data: ['a', 'b'], isChanged: true }));
  const renamed = reduce(loaded, actions.rename(1, 'c'));
  expect(renamed.productCategories).toEqual(['a', 'c']);
  expect(renamed.productCategoriesErrorExtraInfo).toBe(loaded.productCategoriesErrorExtraInfo);
  expect(reduce(renamed, { type: 'Other/ACTION' })).toBe(renamed);
});

test('plain fetch fields take empty data, and an error clears the etag', () => {
  const state: FetchState<string[] | undefined> = {
    data: ['old'],
    inProgress: false,
    error: 'old',
    errorExtraInfo: { old: true },
    etag: 'e1',
  };
  fetchStart(state);
  expect(state).toEqual({ data: ['old'], inProgress: true, error: '', errorExtraInfo: {}, etag: 'e1' });
  fetchSuccess(state, { data: { data: undefined, etag: 'e2', isChanged: true } });
  expect(state).toMatchObject({ data: undefined, etag: 'e2', inProgress: false });
  fetchFail(state, { error: 'refused', extraInfo: { left: 1 } });
  expect(state).toMatchObject({ error: 'refused', errorExtraInfo: { left: 1 }, etag: 'e2' });
  fetchError(state, { error: new Error('down') });
  expect(state).toMatchObject({ error: 'down', errorExtraInfo: { left: 1 }, etag: null });
});
