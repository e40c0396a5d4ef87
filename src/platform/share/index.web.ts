import { copyText } from '../clipboard';
import type { Share, ShareContent } from './types';
import { browserText } from '../shared/browserTexts';
import { tellPage } from '../shared/sandboxPage';
import { showNotice } from '../shared/showNotice';
import { standIn } from '../shared/standIn';

export type * from './types';

const { recorded, record } = standIn('share');
export { recorded as recordedShares };

async function asShareData({ title, message, url, type }: ShareContent): Promise<ShareData> {
  if (!url) return { title, text: message };
  const content = await (await fetch(url)).blob();
  return { title, text: message, files: [new File([content], `share.${type?.split('/')[1]}`, { type })] };
}

/** A browser without a share sheet puts the text on the clipboard. */
export const share: Share = async (content) => {
  await record('share')(content);
  const picture = content.url?.startsWith('data:image/') ? content.url : undefined;
  tellPage('outgoing', { kind: 'share', text: content.message ?? content.title ?? 'A picture', picture });
  const browser = globalThis.navigator as Navigator | undefined;
  if (!browser?.share) {
    if (!(await copyText(content.message ?? ''))) return { isShared: false };
    showNotice(browserText('copied'));
    return { isShared: true, activity: 'clipboard' };
  }
  try {
    await browser.share(await asShareData(content));
    return { isShared: true };
  } catch (error) {
    if ((error as Error).name === 'AbortError') return { isShared: false };
    throw error;
  }
};
