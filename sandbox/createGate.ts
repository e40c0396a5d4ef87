/** Whoever awaits `opened` waits until somebody calls `open`. */
export function createGate() {
  let open!: () => void;
  const opened = new Promise<void>((resolve) => (open = resolve));
  return { open, opened };
}
