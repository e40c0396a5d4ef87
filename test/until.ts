/** Shorter than a test's own time, which wouldn't say what was missing. */
const LONGEST_WAIT = 25_000;

export const until = async (isDone: () => unknown) => {
  for (
    const end = Date.now() + LONGEST_WAIT;
    !(await isDone());
    await new Promise((resolve) => setTimeout(resolve, 5))
  ) {
    if (Date.now() > end) throw new Error(`It never came about: ${isDone}`);
  }
};
