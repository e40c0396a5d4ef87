import { AppActions } from '#/core/app/appSlice';
import { every, latest } from '#/core/workflow/watch';
import { customNavigationSaga } from './links/customNavigationSaga';
import { deepLinkRedirect } from './links/deepLinkRedirect';
import { getSingleNotification } from './links/openNews';
import { notificationOpenHandler } from './push/notificationOpenHandler';

export const deepLinkWatchers = () => [
  every(AppActions.deepLinkRedirect, deepLinkRedirect),
  latest(AppActions.notificationOpenHandler, notificationOpenHandler),
  latest(AppActions.handleNavigation, customNavigationSaga),
  latest(AppActions.getSingleNotification, getSingleNotification),
];
