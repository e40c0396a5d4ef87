export type NewCode = {
  /** Seconds until a new code may be sent. */
  counter: number;
  requestNewCode: () => void;
  onOpenRequestCodeBS: () => void;
  onOpenGotCodeBS: () => void;
};

/** Sends a new code and asks whether it has come, or shows how long there is to wait. */
export function chooseNewCode({ counter, requestNewCode, onOpenRequestCodeBS, onOpenGotCodeBS }: NewCode) {
  if (counter) return onOpenRequestCodeBS();
  // First, for a request that fails at once closes that sheet again.
  onOpenGotCodeBS();
  requestNewCode();
}
