import { AppActions } from '#/core/app/appSlice';
import { every, latest, outlivingLogout } from '#/core/workflow/watch';
import { customNavigationSaga } from './links/customNavigationSaga';
import { deepLinkRedirect, followLink } from './links/deepLinkRedirect';
import { LinkActions } from './links/LinkActions';
import { getSingleNotification } from './links/openNews';
import { notificationOpenHandler } from './push/notificationOpenHandler';

export const deepLinkWatchers = () => [
  outlivingLogout(every(AppActions.deepLinkRedirect, deepLinkRedirect)),
  every(LinkActions.follow, followLink),
  latest(AppActions.notificationOpenHandler, notificationOpenHandler),
  latest(AppActions.handleNavigation, customNavigationSaga),
  latest(AppActions.getSingleNotification, getSingleNotification),
];
