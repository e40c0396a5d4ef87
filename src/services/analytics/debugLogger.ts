const debugMode =
  () =>
  (..._texts: unknown[]) =>
    null;

/** Takes what services have to say about their failures. The app itself writes no log. */
export const debugLogger = { log: debugMode(), info: debugMode(), warn: debugMode(), error: debugMode() };
