import type { Reducer } from '@reduxjs/toolkit';
import type { Guide } from '#/api/records/guide';
import { actionSet } from '#/core/store/actionSet';
import { on, sliceReducer } from '#/core/store/sliceReducer';
import { StoreEntity } from '#/core/store/StoreEntity';
import { UserActions } from '#/core/user/userSlice';

const guides = new StoreEntity({
  entityName: 'guides',
  entityInitialValue: [] as Guide[],
  actionsPrefix: 'Guides/',
  withEtag: true,
});

export type GuidesState = typeof guides.initialState;

export const getInitialState = (given: Partial<GuidesState> = {}): GuidesState => ({
  ...guides.initialState,
  ...given,
});
export const initialState = getInitialState();

export const { actions: GuidesActions, types: GuidesTypes } = actionSet('Guides/', guides.actionDefinitions);

export const guidesReducer: Reducer<GuidesState> = sliceReducer(
  initialState,
  guides.actions,
  on(UserActions.logout, () => initialState),
);
