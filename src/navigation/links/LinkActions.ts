import { actionSet } from '#/core/store/actionSet';
import type { LinkParams } from '#/services/links/readLink';

export const { actions: LinkActions } = actionSet('Link/', {
  /** The app is ready for the link, and it is known whether somebody is signed in. */
  follow: (url: string, params: LinkParams, isSignedIn: boolean, number = 0) => ({ url, params, isSignedIn, number }),
});
