import { call, put, select } from 'typed-redux-saga';
import { getNotifications } from '#/api/rest/endpoints';
import { handleError } from '#/api/rest/handleError';
import { request } from '#/api/rest/request';
import { selectIsOnline } from '#/core/app/appSelectors';
import { AppActions } from '#/core/app/appSlice';
import { selectLastNewNewsCheckDate } from '#/core/appSettings/appSettingsSelectors';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { selectISData } from '#/core/infiniteScroll/infiniteScrollSelectors';
import { ISActions } from '#/core/infiniteScroll/infiniteScrollSlice';
import { serviceTime } from '#/core/time/serviceClock';
import { latest } from '#/core/workflow/watch';

function* hasNewsSince(lastUpdated: string) {
  const { result: items } = yield* request(getNotifications, { lastUpdated, limit: 1 });
  return items.length > 0;
}

/** Lights the bell's dot when there are news that this phone has not fetched. Only the bell puts it out. */
export function* checkNewNews() {
  if (!(yield* select(selectIsOnline()))) return;
  yield* put(AppActions.setInProgressCheckNews(true));
  try {
    const lastCheck = yield* select(selectLastNewNewsCheckDate());
    if (lastCheck) {
      const hasNews = yield* call(hasNewsSince, lastCheck);
      yield* put(AppSettingsActions.setLastNewNewsCheckDate(new Date(serviceTime()).toISOString()));
      if (!hasNews) return;
    }
    yield* put(AppSettingsActions.setNewNewsExists(true));
    // The news center does not load a list again that it has already.
    if ((yield* select(selectISData('news'))).length) yield* put(ISActions.refreshIs('news'));
  } catch (err) {
    yield* call(handleError, { err, extraInfo: { module: 'checkNewNews' } });
  } finally {
    yield* put(AppActions.setInProgressCheckNews(false));
  }
}

export const newsWatchers = () => [latest(AppActions.getLatestNewsForRedDot, checkNewNews)];
