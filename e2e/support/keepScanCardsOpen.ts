import type { Page } from '@playwright/test';

/** The card of a scanned package stays until it is closed, as for who has it read aloud. Ask before the page opens. */
export const keepScanCardsOpen = (page: Page) =>
  page.addInitScript(() => void ((globalThis.standIns ??= {}).screenReader = { recorded: [], isOn: true }));
