const NAME = /^(?!\.)(\.?[\w!#$%&'*+/=?^`{|}~\u{80}-\u{10ffff}-])+$/u;
const LONGEST_NAME = 64;
const LONGEST = 254;

/** Letters, digits and signs of any alphabet, with hyphens only between them. */
const HOST_PART = /^(?!-|.*-$)[\p{L}\p{M}\p{N}\p{So}-]{1,63}$/u;

function isHost(text: string) {
  const parts = text.split('.');
  return parts.length > 1 && parts.every((part) => HOST_PART.test(part)) && !/^\d/.test(parts.at(-1)!);
}

/** Whether the text has the form of an address, with any ending. */
export function isEmailAddress(text: string): boolean {
  const [name = '', host = '', ...more] = text.split('@');
  const bytes = new TextEncoder().encode(name).length;
  return !more.length && text.length <= LONGEST && bytes <= LONGEST_NAME && NAME.test(name) && isHost(host);
}
