import { alert } from '../alert';
import { browserText } from '../shared/browserTexts';
import type { CopyText } from './types';

export type * from './types';

/** Where the browser refuses, or has no clipboard, the user gets the text to copy it by hand. */
export const copyText: CopyText = async (text) => {
  try {
    await navigator.clipboard.writeText(text);
    return true;
  } catch {
    alert(browserText('copyByHand'), text);
    return false;
  }
};
