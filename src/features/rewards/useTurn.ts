import { useState } from 'react';
import { useIsCovered } from '#/ui/sheet/SheetHost';
import { useIsReceiptComing } from './useIsReceiptComing';

/** Whether what is due shows. Good news doesn't interrupt: it waits for a receipt and open sheets, and then stays. */
export function useTurn(isDue: boolean) {
  const isCovered = useIsCovered();
  const isReceiptComing = useIsReceiptComing();
  const [hadTurn, setHadTurn] = useState(false);
  const hasTurn = isDue && (hadTurn || !(isCovered || isReceiptComing));
  if (hasTurn !== hadTurn) setHadTurn(hasTurn);
  return hasTurn;
}
