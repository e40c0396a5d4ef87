import type { Reducer } from '@reduxjs/toolkit';
import { actionSet } from '../store/actionSet';
import { on, setField, setFields, sliceReducer } from '../store/sliceReducer';

export type AnalyticsState = {
  collectedScans: unknown[];
  /** The route that the analytics providers are timing. */
  trackingScreen: string | null;
};

export const { actions: AnalyticsActions, types: AnalyticsTypes } = actionSet('Analytics/', {
  collectScan: (value: unknown) => ({ value }),
  setTrackingScreen: (value: string | null) => ({ value }),
  resetCollectedScans: () => ({}),
  triggerCollectedScansCheck: () => ({}),
});

const initialState: AnalyticsState = { collectedScans: [], trackingScreen: null };

export const analyticsReducer: Reducer<AnalyticsState> = sliceReducer(
  initialState,
  on(AnalyticsActions.collectScan, (state, { value }) => {
    state.collectedScans.push(value);
  }),
  on(AnalyticsActions.setTrackingScreen, setField('trackingScreen')),
  on(AnalyticsActions.resetCollectedScans, setFields({ collectedScans: [] })),
);
