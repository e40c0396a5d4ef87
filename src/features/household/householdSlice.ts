import type { Reducer } from '@reduxjs/toolkit';
import type { HouseholdAccount, HouseholdInvite, InviteLink } from '#/api/records/household';
import type { ScanRecord } from '#/api/records/scan';
import { AppActions } from '#/core/app/appSlice';
import { actionSet } from '#/core/store/actionSet';
import { fetchDone, fetchSteps, type FetchResult } from '#/core/store/fetchState';
import { change, request, requestOnce } from '#/core/store/requestActions';
import { on, onRequest, setField, setFields, setFieldToData, sliceReducer } from '#/core/store/sliceReducer';
import { UserActions } from '#/core/user/userSlice';
import { ScannerActions2 } from '#/features/scanner/scannerSlice';

/** Stands in the place of an invitation that was refused or has expired. */
export type FailedInvite = { error: true; _id?: undefined };

type HouseholdOfPackage = Record<string, string | undefined>;

const initialState = {
  inProgress: false,
  inProgressCreateBag: false,
  /** A text, or an error code of the server that a workflow has left for the screens. */
  error: '' as unknown,
  errorExtraInfo: {} as unknown,
  etag: null as string | null,
  householdAccounts: null as HouseholdAccount[] | null,
  isVisibleHouseholdInvitingPopup: false,
  /** Null until it is decided. */
  isProfileRewardsCardShown: null as boolean | null,
  /** With the household that it was fetched for. */
  inviteLinkData: null as (InviteLink & { householdId?: string }) | null,
  householdInviteDetails: null as HouseholdInvite | FailedInvite | null,
  /** Oldest first, one a household. */
  postponedInviteDetails: null as HouseholdInvite[] | null,
  createdHousehold: null as HouseholdAccount | null,
  /** The service was asked to end the user's part in it, and no list has shown it since. */
  givenUpBag: '',
  targetPackagesListForRecycle: [] as ScanRecord[],
  /** By package: the household whose bag holds it, or held it before it came into the user's own. */
  householdOfPackage: {} as HouseholdOfPackage,
  /** The error popup shows it, one of `HOUSEHOLD_ERROR_MESSAGES`. */
  householdErrorCode: null as string | null,
};

export type HouseholdState = typeof initialState;

export const getInitialState = (overrides?: Partial<HouseholdState>) => ({ ...initialState, ...overrides });

type Accounts = FetchResult<HouseholdAccount[]>;
type Group = { groupId: string };
type Bag = { name: string; color: string; type: string };

export const { actions: HouseholdActions, types: HouseholdTypes } = actionSet('Household/', {
  ...request('getHouseholdAccounts')<object | undefined, Accounts>(),
  /** Brings a fetched list to the workflow that checks the selected bag before the list is stored. */
  getHouseholdTransitionalSuccess: (data: Accounts) => ({ data }),
  /** With the packages that were last seen in it. */
  loseSelectedBag: (data: { name?: string; packages: string[] }) => ({ data }),
  ...request('getSelectedBagDetails')<Group>(),
  giveUpBag: (groupId: string) => ({ data: groupId }),
  ...requestOnce('createHousehold')<Bag & { root?: string }, HouseholdAccount>(),
  ...change('moveHousehold')<Group>(),
  ...change('deleteBag')<Group>(),
  ...change('leaveGroup')<Group>(),
  ...change('updateGroup')<Group & Bag>(),
  ...change('removeGroupMember')<Group & { memberAccountId: string }>(),

  ...request('getInviteLink')<{ id: string }, HouseholdState['inviteLinkData']>(),
  ...request('getInviteDetails')<{ invite_code: string }, HouseholdState['householdInviteDetails']>(),
  ...change('acceptInvite')<Group & { item: HouseholdInvite }>(),
  setHouseholdInviteDetails: (data: HouseholdState['householdInviteDetails']) => ({ data }),
  setIsVisibleHouseholdInvitingPopup: (value: boolean) => ({ value }),
  setPostponedInviteDetails: (data: HouseholdInvite | FailedInvite) => ({ data }),
  deletePostponedInviteDetails: (data: string) => ({ data }),

  setHouseholdErrorCode: (value: string | null) => ({ value }),
  setTargetPackagesListForRecycle: (data?: ScanRecord[] | null) => ({ data: data ?? [] }),
  resetCreateHouseholdProgress: (value: boolean) => ({ value }),
  setProfileRewardsCardShown: (value: boolean | null) => ({ value }),
  resetError: () => ({}),
});

function endRequest(state: HouseholdState) {
  state.inProgress = false;
  state.error = '';
}

/** Keeps an invitation to be answered later. */
function putOff(state: HouseholdState, invite: HouseholdState['householdInviteDetails']) {
  const postponed = state.postponedInviteDetails ?? [];
  if (!invite?._id || postponed.some(({ _id }) => _id === invite._id)) return;
  state.postponedInviteDetails = [...postponed, invite];
}

const householdsOf = (packages: ScanRecord[], known: HouseholdOfPackage = {}): HouseholdOfPackage =>
  Object.fromEntries(packages.flatMap(({ id, group_id = known[id] }) => (group_id ? [[id, group_id]] : [])));

export const household: Reducer<HouseholdState> = sliceReducer(
  getInitialState(),
  onRequest(HouseholdActions, ['getInviteLink', 'getInviteDetails', 'acceptInvite'], {
    ...fetchSteps,
    success: endRequest,
  }),
  // They follow each change, whose refusal must stay to be read.
  onRequest(HouseholdActions, ['getHouseholdAccounts', 'getSelectedBagDetails'], {
    ...fetchSteps,
    start: (state) => {
      state.inProgress = true;
    },
    success: fetchDone,
  }),
  on(HouseholdActions.getInviteDetailsError, fetchDone),
  on(HouseholdActions.getHouseholdAccountsSuccess, (state, { data }) => {
    state.inProgress = false;
    state.householdAccounts = data.data;
    // An acceptance whose answer got lost shows here.
    const isJoined = (id?: string) => data.data.some(({ _id }) => _id === id);
    state.postponedInviteDetails = state.postponedInviteDetails?.filter(({ _id }) => !isJoined(_id)) ?? null;
    // What has come home from a bag that the user has left or lost stays theirs, also when they join it again.
    for (const [id, household] of Object.entries(state.householdOfPackage)) {
      if (!isJoined(household)) delete state.householdOfPackage[id];
    }
    if (isJoined(state.givenUpBag)) state.givenUpBag = '';
  }),
  on(HouseholdActions.giveUpBag, setFieldToData('givenUpBag')),
  on(HouseholdActions.getInviteLinkSuccess, (state, { data }) => {
    endRequest(state);
    state.inviteLinkData = data;
  }),
  on(HouseholdActions.getInviteDetailsSuccess, (state, { data }) => {
    endRequest(state);
    // One that is still open makes room.
    if (state.householdInviteDetails?._id !== data?._id) putOff(state, state.householdInviteDetails);
    state.householdInviteDetails = data;
  }),

  on(HouseholdActions.createHousehold, setFields({ inProgressCreateBag: true })),
  on(HouseholdActions.createHouseholdSuccess, (state, { data }) => {
    state.inProgressCreateBag = false;
    state.createdHousehold = data;
  }),
  on(HouseholdActions.createHouseholdError, (state, { error }) => {
    state.inProgressCreateBag = false;
    state.error = error;
  }),
  on(HouseholdActions.resetCreateHouseholdProgress, setField('inProgressCreateBag')),

  on(HouseholdActions.setHouseholdInviteDetails, setFieldToData('householdInviteDetails')),
  on(HouseholdActions.setIsVisibleHouseholdInvitingPopup, setField('isVisibleHouseholdInvitingPopup')),
  on(AppActions.drawingFailed, setFields({ isVisibleHouseholdInvitingPopup: false })),
  on(HouseholdActions.setPostponedInviteDetails, (state, { data }) => putOff(state, data)),
  on(HouseholdActions.deletePostponedInviteDetails, (state, { data }) => {
    const postponed = state.postponedInviteDetails ?? [];
    // The last one goes, whichever is asked for.
    state.postponedInviteDetails = postponed.length > 1 ? postponed.filter(({ _id }) => _id !== data) : null;
  }),

  on(HouseholdActions.setHouseholdErrorCode, setField('householdErrorCode')),
  on(HouseholdActions.setTargetPackagesListForRecycle, setFieldToData('targetPackagesListForRecycle')),
  // What somebody else has dropped off meanwhile would have the rest refused. With none left, the drop-off was this one.
  // Those of a bag that is gone have come into the user's own. In another order, the same drop-off would be a new request.
  on(ScannerActions2.getRecyclingBagSuccess, (state, { data: { data: bag, isChanged } }) => {
    const inBag = new Map(bag?.map((one) => [one.id, one]));
    const left = state.targetPackagesListForRecycle.flatMap(({ id }) => inBag.get(id) ?? []);
    if (left.length) state.targetPackagesListForRecycle = left;
    if (bag && isChanged !== false) state.householdOfPackage = householdsOf(bag, state.householdOfPackage);
  }),
  on(ScannerActions2.scanSuccess, (state, { data }) => {
    Object.assign(state.householdOfPackage, householdsOf(data ?? []));
  }),
  on(HouseholdActions.setProfileRewardsCardShown, setField('isProfileRewardsCardShown')),
  on(HouseholdActions.resetError, setFields({ error: '' })),
  on(UserActions.logout, () => getInitialState()),
);
