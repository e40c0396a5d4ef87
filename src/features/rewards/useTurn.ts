import { useState } from 'react';
import { useSelect } from '#/core/store/useSelect';
import { useLingering } from '#/core/time/useLingering';
import { selectScanInProgress } from '#/features/scanner/scannerSelectors';
import { useIsCovered } from '#/ui/sheet/SheetHost';
import { useIsReceiptComing } from './useIsReceiptComing';

/** In this time the answer to a scan becomes a card. */
const CARD_OPENS = 500;

/** Whether what is due shows. Good news doesn't interrupt: it waits for a scan, a receipt and open sheets, then stays. */
export function useTurn(isDue: boolean) {
  const isCovered = useIsCovered();
  const isReceiptComing = useIsReceiptComing();
  const isCardComing = useLingering(useSelect(selectScanInProgress), CARD_OPENS);
  const [hadTurn, setHadTurn] = useState(false);
  const hasTurn = isDue && (hadTurn || !(isCovered || isReceiptComing || isCardComing));
  if (hasTurn !== hadTurn) setHadTurn(hasTurn);
  return hasTurn;
}
