import { createContext, useContext } from 'react';
import { useLanguage } from '#/i18n/messages';

/** The chosen locale code. Dates follow it at once, texts when its catalog has arrived. */
export const LocaleContext = createContext<string | undefined>(undefined);

type Write<Args extends unknown[], Written> = (...args: Args) => Written;

/** Another function for each language, so that React Compiler keeps no result of the language before. */
const renewed =
  <Args extends unknown[], Written>(write: Write<Args, Written>, ..._language: unknown[]): Write<Args, Written> =>
  (...args) =>
    write(...args);

/** Lets a component use a function that writes in the language in force: `const day = useInLanguage(humanizeDate)`. */
export function useInLanguage<Args extends unknown[], Written>(write: Write<Args, Written>) {
  return renewed(write, useLanguage(), useContext(LocaleContext));
}
