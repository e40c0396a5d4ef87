import type BottomSheet from '@gorhom/bottom-sheet';
import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { Easing } from 'react-native-reanimated';
import { SHEET_TRAVEL } from './useSheet';

/** Ends when the eye says so: the default spring would keep touches from the app for half a second more. */
export const SHEET_TIMING = { duration: SHEET_TRAVEL, easing: Easing.out(Easing.cubic) };

/** The settings by which the sheet component follows `isOpen`. */
export function useSheetMovement(isOpen: boolean, height: number | string, onDraggedAway: () => void) {
  const ref = useRef<BottomSheet>(null);

  // A change of height would cut the way out short.
  const [stop, setStop] = useState(height);
  if (isOpen && stop !== height) setStop(height);

  const [turn, setTurn] = useState({ isOpen });
  if (turn.isOpen !== isOpen) setTurn({ isOpen });
  useEffect(() => (turn.isOpen ? ref.current?.expand() : ref.current?.close()), [turn]);

  // A movement reports to the callback that it began with, which may be that of an earlier turn.
  const now = useRef({ turn, onDraggedAway });
  useLayoutEffect(() => {
    now.current = { turn, onDraggedAway };
  });
  function onClose() {
    if (!now.current.turn.isOpen) return;
    if (now.current.turn === turn) now.current.onDraggedAway();
    else ref.current?.expand();
  }

  return { ref, index: isOpen ? 0 : -1, snapPoints: [stop], animationConfigs: SHEET_TIMING, onClose };
}
