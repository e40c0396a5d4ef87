import type { RootState } from '#/app/reducers';
import { selectPrevAppState } from '../app/appSelectors';
import { appState } from '../app/appSlice';
import { selectLastOpenTime } from '../appSettings/appSettingsSelectors';
import { betweenDates } from '../dates/betweenDates';

/** Who comes back after so many hours has all data fetched anew, by the app's start workflows. */
export const REFRESH_HOURS = 1;

export function selectIsRenewalDue(state: RootState) {
  const lastOpenTime = selectLastOpenTime()(state);
  const hasReturned = selectPrevAppState()(state) === appState.BACKGROUND;
  return hasReturned && Boolean(lastOpenTime) && betweenDates('hour', lastOpenTime, Date.now()) >= REFRESH_HOURS;
}
