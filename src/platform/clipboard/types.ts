/** Puts plain text on the clipboard, and answers whether it is there. */
export type CopyText = (text: string) => Promise<boolean>;
