import type { RootState } from '#/app/reducers';
import { selectLastReturn } from '../app/appSelectors';
import { selectLastOpenTime } from '../appSettings/appSettingsSelectors';
import { betweenDates } from '../dates/betweenDates';
import { serviceTime } from '../time/serviceClock';

/** Who comes back after so many hours has all data fetched anew, by the app's start workflows. */
export const REFRESH_HOURS = 1;

/** Whole hours since the app information was fetched. After a clock was set back it lies ahead. */
export const selectHoursSinceOpening = () => (state: RootState) => {
  const lastOpenTime = selectLastOpenTime()(state);
  return lastOpenTime ? Math.abs(betweenDates('hour', lastOpenTime, serviceTime())) : 0;
};

export const selectIsRefreshDue = (state: RootState) =>
  selectLastReturn()(state) !== null && selectHoursSinceOpening()(state) >= REFRESH_HOURS;
