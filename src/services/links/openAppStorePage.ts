import { LINK_TO_OUR_APPLICATION } from '#/core/limits';
import { linkOpener } from '#/platform/linkOpener';

/** Shows the app in the phone's store, if it has one. */
export const openAppStorePage = () => linkOpener.open(LINK_TO_OUR_APPLICATION).catch(() => undefined);
