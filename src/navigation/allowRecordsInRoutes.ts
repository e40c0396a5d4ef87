const WARNING = 'Non-serializable values were found in the navigation state';

/**
 * Routes carry the app's records, dates included. Development warns that such a state can't be saved or written as an
 * address, and the app does neither.
 */
export function allowRecordsInRoutes() {
  if (!__DEV__) return;
  const { warn } = console;
  // eslint-disable-next-line no-console -- the navigator has no switch for it
  console.warn = (...parts: unknown[]) => {
    if (typeof parts[0] !== 'string' || !parts[0].startsWith(WARNING)) warn(...parts);
  };
}
