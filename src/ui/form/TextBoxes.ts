import { createContext, use, useEffect, type RefObject } from 'react';
import type { TextInput } from 'react-native';

/** The text boxes of the form around, as far as they can be typed in. */
export const TextBoxes = createContext<Set<TextInput> | null>(null);

/** `Node.DOCUMENT_POSITION_FOLLOWING`, on phones too. */
const FOLLOWING = 4;

const isBefore = (one: TextInput, other: TextInput) => Boolean(one.compareDocumentPosition(other) & FOLLOWING);

/** Gives what Enter does in a box of a form: on to the next box, and out of the last one. */
export function useMoveOn(ref: RefObject<TextInput | null>, isEditable: boolean) {
  const boxes = use(TextBoxes);

  useEffect(() => {
    const box = ref.current;
    if (!boxes || !box || !isEditable) return;
    boxes.add(box);
    return () => void boxes.delete(box);
  }, [boxes, ref, isEditable]);

  if (!boxes) return undefined;
  return () => {
    // A field that appears later may stand anywhere.
    const inOrder = [...boxes].sort((one, other) => (isBefore(one, other) ? -1 : 1));
    const next = inOrder[inOrder.indexOf(ref.current!) + 1];
    if (next) next.focus();
    else ref.current?.blur();
  };
}
