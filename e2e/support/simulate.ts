import type { Frame, Page } from '@playwright/test';

/** Calls what the browser has in place of a part of the phone. */
export const simulate = (app: Page | Frame, service: string, simulation: string, ...args: unknown[]) =>
  app.evaluate(([name, call, given]) => void (standIns![name]![call] as (...args: unknown[]) => void)(...given), [
    service,
    simulation,
    args,
  ] as const);

/** Opens a whole link, or a place of the app's by its name: `settings`, `coupon?id=bun`. */
export const openLink = (app: Page | Frame, link: string) =>
  simulate(app, 'linkOpener', 'simulateLink', link.includes('://') ? link : `gettobrin://${link}`);
