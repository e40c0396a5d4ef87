import type { Page } from '@playwright/test';

export const historyRows = (page: Page) => page.getByTestId('history-row');

/** The list draws its rows in any order. */
export const readHistoryRows = (page: Page) =>
  historyRows(page).evaluateAll((all) =>
    all
      .sort((one, other) => one.getBoundingClientRect().top - other.getBoundingClientRect().top)
      .map((row) => (row as HTMLElement).innerText.replaceAll(/\s*\n\s*/g, ' | ')),
  );
