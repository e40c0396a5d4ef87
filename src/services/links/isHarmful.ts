/** Addresses that would run inside the app or read the phone's files. Browsers skip blanks within a scheme. */
export const isHarmful = (link: string) =>
  /^(javascript|vbscript|data|file|blob|content):/i.test(link.replace(/\s/g, ''));
