import { truncateString } from './truncateString';

const LONGEST = 50;

/** They would turn round the rest of the sentence, or leave nothing to be seen. */
const UNSEEN = /[\u200b\u202a-\u202e\u2060-\u2069\ufeff]/g;
/** More than any language puts on one letter. They would lie over the lines around. */
const PILED_MARKS = /(\p{M}{6})\p{M}+/gu;

/** What somebody else calls themselves or a thing of theirs. It brings no lines of its own, and leaves room for the rest. */
export const nameInSentence = (name?: string | null) =>
  truncateString(
    String(name ?? '')
      .replace(UNSEEN, '')
      .replace(PILED_MARKS, '$1')
      .replace(/[\s\p{Cc}]+/gu, ' ')
      .trim(),
    LONGEST,
  );
