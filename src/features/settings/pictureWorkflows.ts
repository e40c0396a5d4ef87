import { call, put } from 'typed-redux-saga';
import { checkOnline } from '#/api/rest/checkOnline';
import { updatePicture } from '#/api/rest/endpoints';
import { handleError } from '#/api/rest/handleError';
import { sendUpload } from '#/api/rest/sendUpload';
import { UserActions } from '#/core/user/userSlice';
import { every } from '#/core/workflow/watch';
import messages, { formatMessage } from '#/i18n/messages';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';

export function* updateImageSaga({ data, resolve, reject }: ReturnType<typeof UserActions.updateImage>) {
  if (!(yield* call(checkOnline, true))) {
    yield* put(UserActions.updateImageFail(formatMessage(messages.app.app.check.internetConnection)));
    return;
  }
  try {
    const file = { uri: data.uri, name: data.fileName || 'picture.jpg', type: data.mimeType };
    const { success, result, error } = yield* sendUpload({ endpoint: updatePicture, file });
    if (success) {
      void AnalyticsService.sendEvent(ANALYTICS_EVENTS.SETTINGS_AVATAR_UPDATED);
      resolve?.(result);
      return;
    }
    yield* put(UserActions.updateImageFail(error || formatMessage(messages.app.form.error.unknown)));
    reject?.(error);
  } catch (err) {
    yield* put(UserActions.updateImageFail(err));
    const extraInfo = { module: 'updateImageSaga' };
    yield* call(handleError, { err, errorAction: UserActions.updateImageError, reject, extraInfo });
  }
}

export const profilePictureWatchers = () => [every(UserActions.updateImage, updateImageSaga)];
