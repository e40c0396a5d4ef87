import type { RootState } from '#/app/reducers';
import { createPropertySelectorCreator } from '../store/propertySelector';

export const selectRoot = () => (state: RootState) => state.appErrorNotification;
export const selectNotifications = createPropertySelectorCreator(selectRoot)('notifications');
