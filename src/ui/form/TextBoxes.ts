import { createContext, use, useEffect, useState, type RefObject } from 'react';
import type { TextInput } from 'react-native';

type HearIfFollowed = (isFollowed: boolean) => void;

export const createTextBoxes = () => new Map<TextInput, HearIfFollowed>();

/** The text boxes of the form around, as far as they can be typed in. */
export const TextBoxes = createContext<ReturnType<typeof createTextBoxes> | null>(null);

/** `Node.DOCUMENT_POSITION_FOLLOWING`, on phones too. */
const FOLLOWING = 4;

const isBefore = (one: TextInput, other: TextInput) => Boolean(one.compareDocumentPosition(other) & FOLLOWING);

/** Gives what Enter does in a box of a form: on to the next box, and out of the last one. */
export function useFocusNextTextBox(ref: RefObject<TextInput | null>, isEditable: boolean) {
  const boxes = use(TextBoxes);
  const [isFollowed, setIsFollowed] = useState(false);

  useEffect(() => {
    const box = ref.current;
    if (!boxes || !box || !isEditable) return;
    const tellLast: HearIfFollowed = (isNow) => [...boxes.values()].at(-1)?.(isNow);
    tellLast(true);
    boxes.set(box, setIsFollowed);
    return () => {
      boxes.delete(box);
      tellLast(false);
    };
  }, [boxes, ref, isEditable]);

  if (!boxes) return undefined;
  function moveOn() {
    // A field that appears later may stand anywhere.
    const inOrder = [...boxes!.keys()].sort((one, other) => (isBefore(one, other) ? -1 : 1));
    const next = inOrder[inOrder.indexOf(ref.current!) + 1];
    if (next) next.focus();
    else ref.current?.blur();
  }
  return { moveOn, isFollowed };
}
