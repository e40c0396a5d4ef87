import { useState } from 'react';

/** The service tells what a payment leaves before it answers. The form that sends it is still judged by what there was. */
export function useBalanceBeforePayment(balance: number, isPaying: boolean) {
  const [before, setBefore] = useState(balance);
  if (!isPaying && !Object.is(before, balance)) setBefore(balance);
  return isPaying ? before : balance;
}
