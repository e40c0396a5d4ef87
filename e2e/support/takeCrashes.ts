import type { Page } from '@playwright/test';

/**
 * What the app has told its crash service since the last call: a screen that broke, or a fault of the code that ended a
 * workflow. Neither reaches the console of a build.
 */
export const takeCrashes = (page: Page) =>
  page.evaluate(() => {
    const reports = (globalThis.standIns?.crashReporter?.recorded.splice(0) ?? []) as [
      string,
      Error,
      { problem?: string }?,
    ][];
    const isFaultOfCode = ({ name, message }: Error) =>
      /^(Type|Range|Reference|Syntax)Error$/.test(name) && !/fetch|network/i.test(message);
    return reports
      .filter(([call, error, facts]) => call === 'notify' && (facts?.problem === 'app_crash' || isFaultOfCode(error)))
      .map(([, error]) => error.stack ?? String(error));
  });
