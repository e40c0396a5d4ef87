import { navigateAnotherStackWithParams } from '#/core/navigation/navigationService';
import { DASHBOARD, NEWS_CENTER_DASHBOARD } from '#/core/routes';

/** A survey lies in the balance's tab, which begins anew once it is left. */
export const backToNews = () => navigateAnotherStackWithParams(DASHBOARD, NEWS_CENTER_DASHBOARD);
