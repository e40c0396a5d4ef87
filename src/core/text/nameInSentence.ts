import { truncateString } from './truncateString';

const LONGEST = 50;

/** What somebody else calls themselves or a thing of theirs. It brings no lines of its own, and leaves room for the rest. */
export const nameInSentence = (name?: string | null) =>
  truncateString(
    String(name ?? '')
      .replace(/[\s\p{Cc}]+/gu, ' ')
      .trim(),
    LONGEST,
  );
