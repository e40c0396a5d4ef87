import { createSelector } from '@reduxjs/toolkit';
import { selectLocations, toReportedFix } from '#/core/device/deviceSelectors';
import type { LocationFix } from '#/core/device/deviceSlice';
import { shared } from '#/core/store/shared';
import type { Point } from './calculateGreatCircleDistance';
import { runKalmanOnLocations } from './runKalmanOnLocations';

const METRES_PER_SECOND = 1000;

/** The last fixes with their jumps smoothed out, as problem reports carry them. */
export const selectLocationKarmanForReport = shared(() =>
  createSelector([selectLocations()], (locations) =>
    runKalmanOnLocations(locations as (LocationFix & Point)[], METRES_PER_SECOND).map(toReportedFix),
  ),
);
