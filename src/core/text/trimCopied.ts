/** What was copied, without the signs that nobody sees. A blank within stays: it may part it from other words. */
export const trimCopied = (text: string) => text.replace(/\p{Cf}/gu, '').trim();
