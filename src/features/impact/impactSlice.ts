import type { Reducer } from '@reduxjs/toolkit';
import type {
  CommunityImpact,
  MaterialWeight,
  PackagesMonth,
  PersonalImpact,
  RecycledMonth,
  TopListEntry,
} from '#/api/records/impact';
import { actionSet } from '#/core/store/actionSet';
import { request } from '#/core/store/requestActions';
import { on, setFieldToData, sliceReducer } from '#/core/store/sliceReducer';
import { StoreEntity } from '#/core/store/StoreEntity';
import { UserActions } from '#/core/user/userSlice';

const impact = new StoreEntity({
  entityName: 'impact',
  entityInitialValue: {} as CommunityImpact,
  actionsPrefix: 'Impact/',
  withEtag: true,
});

/** The community's statistics as the screen shows them. */
export type CurrentImpact = {
  dateUpdate?: string;
  recycledPackagesTotal?: number | null;
  recycledPackagesThisMonth?: number | null;
  recycledPackages?: RecycledMonth[] | null;
  recycledMaterial?: (MaterialWeight & { material?: string; image?: string })[];
  topProducts?: TopListEntry[] | null;
  topBrands?: TopListEntry[] | null;
  packagesInOurSystem?: PackagesMonth[] | null;
};

export type ImpactState = typeof impact.initialState & { currentImpact: CurrentImpact; personalImpact: PersonalImpact };

const initialState: ImpactState = { ...impact.initialState, currentImpact: {}, personalImpact: {} };

export const { actions: ImpactActions, types: ImpactTypes } = actionSet('Impact/', {
  ...impact.actionDefinitions,
  setCurrentImpact: (data: CurrentImpact) => ({ data }),
  ...request('getPersonalImpact')<object | undefined, PersonalImpact>(),
});

export const impactReducer: Reducer<ImpactState> = sliceReducer(
  initialState,
  impact.actions,
  on(ImpactActions.setCurrentImpact, setFieldToData('currentImpact')),
  on(ImpactActions.getPersonalImpactSuccess, setFieldToData('personalImpact')),
  on(UserActions.logout, () => initialState),
);
