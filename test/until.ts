const LONGEST_WAIT = 8000;

export const until = async (isDone: () => unknown) => {
  for (const end = Date.now() + LONGEST_WAIT; !isDone(); await new Promise((resolve) => setTimeout(resolve, 5))) {
    if (Date.now() > end) throw new Error(`It never came about: ${isDone}`);
  }
};
