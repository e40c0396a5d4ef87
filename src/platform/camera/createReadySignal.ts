/** For whoever has to wait until a camera runs. */
export function createReadySignal() {
  const waiting = new Set<() => void>();
  let isOver = false;
  let failure: Error | undefined;
  return {
    /** It runs, or has failed to start. What fails later is another matter. */
    end(error?: Error) {
      if (isOver && !failure) return;
      isOver = true;
      failure = error;
      waiting.forEach((goOn) => goOn());
      waiting.clear();
    },
    async wait() {
      if (!isOver) await new Promise<void>((goOn) => void waiting.add(goOn));
      if (failure) throw failure;
    },
  };
}
