import { useState } from 'react';
import { useIsCovered } from '#/ui/sheet/SheetHost';

/** Whether what is due shows. Good news doesn't interrupt: it waits until no sheet is open, and then stays. */
export function useTurn(isDue: boolean, mustWait = false) {
  const isCovered = useIsCovered();
  const [hadTurn, setHadTurn] = useState(false);
  const hasTurn = isDue && (hadTurn || !(isCovered || mustWait));
  if (hasTurn !== hadTurn) setHadTurn(hasTurn);
  return hasTurn;
}
