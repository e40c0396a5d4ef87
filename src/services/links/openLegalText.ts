import { openWebLink } from './openWebLink';

/** Opens a legal text outside the app. A market without an address for it has nothing to open. */
export const openLegalText = (link: string) => void openWebLink(link);
