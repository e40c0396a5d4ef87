type Name = 'copied' | 'copyByHand' | 'whereToAllow';

let write = (name: Name): string => name;

/** What a browser's half says to the user where a phone's system would speak. */
export const browserText = (name: Name) => write(name);

/** The app's texts hand in how these are said in the language in force. */
export function writeBrowserTexts(inLanguage: typeof write) {
  write = inLanguage;
}
