import { hasPunctuation } from '#/core/text/hasPunctuation';

export const LONGEST_BAG_NAME = 40;

export type BagNameFault = 'notCorrect' | 'maxCharacters' | undefined;

function faultOf(name: string, hasWrongSpaces: boolean): BagNameFault {
  if (name && (hasWrongSpaces || hasPunctuation(name))) return 'notCorrect';
  return name.length > LONGEST_BAG_NAME ? 'maxCharacters' : undefined;
}

/** It is trimmed before it is sent. */
export const faultOfNewName = (name: string) => faultOf(name, !name.trim());

/** It is sent as typed. */
export const faultOfChangedName = (name: string) => faultOf(name, name.startsWith(' ') || name.endsWith(' '));
