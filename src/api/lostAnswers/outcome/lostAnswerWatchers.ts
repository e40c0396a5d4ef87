import { AppNotificationActions } from '#/core/appNotification/appNotificationSlice';
import { every, onceAtStart, type Workflow } from '#/core/workflow/watch';
import { afterFailure } from '../../rest/request';
import { findDone } from './findDone';
import { settleRead } from './tell';

/** Every request that fails is looked for, whoever has sent it. */
function* serveFailures(): Workflow {
  afterFailure.findDone = findDone;
}

export const lostAnswerWatchers = () => [
  onceAtStart(serveFailures),
  every([AppNotificationActions.setRead, AppNotificationActions.removeNotification], settleRead),
];
