/**
 * From now on a wait lasts as long as `change` says, given the milliseconds that it was to last. It ends with the
 * returned function, or with all of Jest's mocks.
 */
export function changeTimeouts(change: (ms: number) => number) {
  const { setTimeout } = globalThis;
  const wait = (run: () => void, ms = 0, ...given: []) => setTimeout(run, change(ms), ...given);
  const clock = jest.spyOn(globalThis, 'setTimeout').mockImplementation(wait as typeof setTimeout);
  return () => clock.mockRestore();
}
