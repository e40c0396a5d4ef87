/** For whoever has to wait until a camera runs. */
export function createReadySignal() {
  const waiting = new Set<() => void>();
  let isSettled = false;
  let failure: Error | undefined;
  return {
    /** It runs, or has failed to start. What fails later is another matter. */
    settle(error?: Error) {
      if (isSettled && !failure) return;
      isSettled = true;
      failure = error;
      waiting.forEach((goOn) => goOn());
      waiting.clear();
    },
    async wait() {
      if (!isSettled) await new Promise<void>((goOn) => void waiting.add(goOn));
      if (failure) throw failure;
    },
  };
}
