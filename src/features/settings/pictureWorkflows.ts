import { call, put } from 'typed-redux-saga';
import { checkOnline } from '#/api/rest/checkOnline';
import { updatePicture } from '#/api/rest/endpoints';
import { handleError } from '#/api/rest/handleError';
import { request } from '#/api/rest/request';
import { AppActions } from '#/core/app/appSlice';
import { UserActions } from '#/core/user/userSlice';
import { every } from '#/core/workflow/watch';
import { rememberChange } from '#/features/signIn/rememberUser';
import messages, { formatMessage } from '#/i18n/messages';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';

export function* updateImageSaga({ data, resolve, reject }: ReturnType<typeof UserActions.updateImage>) {
  if (!(yield* call(checkOnline, true))) {
    yield* put(AppActions.setStatusCheckNetworkPopup(true));
    yield* put(UserActions.updateImageFail(formatMessage(messages.app.app.check.internetConnection)));
    return;
  }
  try {
    const file = { uri: data.uri, name: data.fileName || 'picture.jpg', type: data.mimeType };
    const { result } = yield* request(updatePicture, {}, { file });
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.SETTINGS_AVATAR_UPDATED);
    yield* call(rememberChange, { img: result.img });
    resolve?.(result);
  } catch (err) {
    yield* call(handleError, {
      err,
      errorAction: UserActions.updateImageError,
      reject,
      extraInfo: { module: 'updateImageSaga' },
    });
  }
}

export const profilePictureWatchers = () => [every(UserActions.updateImage, updateImageSaga)];
