import type { Failure } from '#/api/rest/handleError';
import type { RootState } from '#/app/reducers';
import { createPropertySelectorCreator } from '#/core/store/propertySelector';

export const selectRoot = () => (state: RootState) => state.transaction;
export const createPropertySelector = createPropertySelectorCreator(selectRoot);

export const isInProgress = createPropertySelector('inProgress');

/** Whether a notice says that the payment which failed last has gone through after all. */
export const selectIsFound =
  () =>
  ({ transaction, appNotification }: RootState): boolean => {
    const { key } = Object(transaction.error) as Failure;
    return key !== undefined && appNotification.notifications.some((notice) => notice.key === key);
  };

/** Whether a notice says that a lost payment of this kind and amount has gone through after all. */
export const selectIsEffectFound =
  (effect: string) =>
  ({ appNotification }: RootState): boolean =>
    appNotification.notifications.some(({ key, type }) => key && type === effect);
