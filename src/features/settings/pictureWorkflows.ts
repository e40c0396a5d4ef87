import { call, put } from 'typed-redux-saga';
import { checkOnline } from '#/api/rest/checkOnline';
import { updatePicture } from '#/api/rest/endpoints';
import { request } from '#/api/rest/request';
import { serving } from '#/api/rest/serving';
import { AppActions } from '#/core/app/appSlice';
import { UserActions } from '#/core/user/userSlice';
import { inTurn } from '#/core/workflow/watch';
import { updateRememberedUser } from '#/features/signIn/rememberUser';
import messages, { formatMessage } from '#/i18n/messages';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';

const send = serving(
  UserActions,
  'updateImage',
  function* (data) {
    const file = { uri: data.uri, name: data.fileName || 'picture.jpg', type: data.mimeType };
    const { result } = yield* request(updatePicture, {}, { file });
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.SETTINGS_AVATAR_UPDATED);
    yield* call(updateRememberedUser, { img: result?.img });
    return result;
  },
  // Each failure counts once.
  { fail: undefined },
);

export function* updateImageSaga(action: ReturnType<typeof UserActions.updateImage>) {
  if (yield* call(checkOnline, true)) return yield* send(action);
  yield* put(AppActions.setStatusCheckNetworkPopup(true));
  yield* put(UserActions.updateImageFail(formatMessage(messages.app.app.check.internetConnection)));
}

export const profilePictureWatchers = () => [inTurn(UserActions.updateImage, updateImageSaga)];
