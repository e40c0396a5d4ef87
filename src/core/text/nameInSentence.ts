import { truncateString } from './truncateString';

/** As long as a first and a last name in the settings. */
const LONGEST = 65;

/** They would turn round the rest of the sentence. */
const TURNING = /[\u202a-\u202e\u2066-\u2069]/g;
/** More than any language puts on one letter. They would lie over the lines around. */
const PILED_MARKS = /(\p{M}{6})\p{M}+/gu;
/** Nothing of it can be seen. */
const INVISIBLE = /^[\s\p{Default_Ignorable_Code_Point}]+$/u;

/** What somebody else calls themselves or a thing of theirs. It brings no lines of its own, and leaves room for the rest. */
export const nameInSentence = (name?: string | null) =>
  truncateString(
    String(name ?? '')
      .replace(TURNING, '')
      .replace(PILED_MARKS, '$1')
      .replace(INVISIBLE, '')
      .replace(/[\s\p{Cc}]+/gu, ' ')
      .trim(),
    LONGEST,
  );
