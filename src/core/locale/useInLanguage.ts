import { createContext, useContext } from 'react';
import { useLanguage } from '#/i18n/messages';

/** The chosen locale code. Dates follow it at once, texts when its catalog has arrived. */
export const LocaleContext = createContext<string | undefined>(undefined);

type Write<Args extends unknown[], Written> = (...args: Args) => Written;

/** Another function for each language and day, so that React Compiler keeps no result of the one before. */
const renewed =
  <Args extends unknown[], Written>(write: Write<Args, Written>, ..._inForce: unknown[]): Write<Args, Written> =>
  (...args) =>
    write(...args);

/**
 * Lets a component use a function that writes in the language in force: `const write = useInLanguage(formatDateAs)`. One
 * that writes "Today" gets the day too: `useInLanguage(humanizeDate, useToday())`.
 */
export function useInLanguage<Args extends unknown[], Written>(write: Write<Args, Written>, today?: number) {
  return renewed(write, useLanguage(), useContext(LocaleContext), today);
}
