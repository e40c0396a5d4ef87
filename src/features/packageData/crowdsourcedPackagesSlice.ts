import type { Reducer } from '@reduxjs/toolkit';
import type { ScanRecord } from '#/api/records/scan';
import { actionSet } from '#/core/store/actionSet';
import { on, setField, setFields, setFieldToData, sliceReducer } from '#/core/store/sliceReducer';
import { UserActions } from '#/core/user/userSlice';
import type { PackageAnswers, PackageIdentity } from './missingData';

type ReviewFields = NonNullable<ScanRecord['packageReviewFields']>;

const initialState = {
  /** The questions that are still open. */
  packageInfoMissing: [] as ReviewFields,
  packageData: { fields: {} } as PackageIdentity & { fields: PackageAnswers },
  activeQuestionId: null as string | null,
  isThankYouVisible: false,
  isModalVisible: false,
};

export type CrowdsourcedPackagesState = typeof initialState;

export const { actions: CrowdsourcedPackageActions, types: CrowdsourcedPackageTypes } = actionSet(
  'CrowdsourcedPackages/',
  {
    setPackageInfoMissing: (data: ReviewFields) => ({ data }),
    setPackageData: (data: PackageIdentity) => ({ data }),
    setActiveQuestionId: (id: string) => ({ id }),
    setIsCrowdsourcedPackagesModalVisible: (value: boolean) => ({ value }),
    addAnswers: (fields: PackageAnswers) => ({ fields }),
    showThankYou: () => ({}),
    /** Belongs on every way out of the questions: the scanner takes no code until then. */
    reset: () => ({}),
  },
);

export const crowdsourcedPackagesReducer: Reducer<CrowdsourcedPackagesState> = sliceReducer(
  initialState,
  on(CrowdsourcedPackageActions.setPackageInfoMissing, setFieldToData('packageInfoMissing')),
  on(CrowdsourcedPackageActions.setPackageData, (state, { data }) => {
    Object.assign(state.packageData, data);
  }),
  on(CrowdsourcedPackageActions.setActiveQuestionId, (state, { id }) => {
    state.activeQuestionId = id;
    state.isThankYouVisible = false;
  }),
  on(CrowdsourcedPackageActions.setIsCrowdsourcedPackagesModalVisible, setField('isModalVisible')),
  on(CrowdsourcedPackageActions.addAnswers, (state, { fields }) => {
    Object.assign(state.packageData.fields, fields);
    state.packageInfoMissing = state.packageInfoMissing.filter(({ id }) => !(id in fields));
  }),
  on(CrowdsourcedPackageActions.showThankYou, setFields({ isThankYouVisible: true })),
  on([CrowdsourcedPackageActions.reset, UserActions.logout], () => initialState),
);
