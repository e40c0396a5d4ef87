/**
 * Runs once the calls have paused for `wait` milliseconds, with the arguments of the last one. Every caller learns when
 * that run has ended.
 */
export function debounced<Args extends unknown[]>(run: (...args: Args) => unknown, wait: number) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let callers: (() => void)[] = [];

  const call = (...args: Args) =>
    new Promise<void>((resolve) => {
      callers.push(resolve);
      clearTimeout(timer);
      timer = setTimeout(async () => {
        const served = callers;
        callers = [];
        await run(...args);
        served.forEach((tell) => tell());
      }, wait);
    });
  return Object.assign(call, { cancel: () => clearTimeout(timer) });
}
