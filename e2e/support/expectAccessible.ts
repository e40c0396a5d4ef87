import AxeBuilder from '@axe-core/playwright';
import { expect, type Page } from '@playwright/test';

/** The palette is the brand's, whatever its contrast. */
const EXEMPT_RULES = ['color-contrast'];

export async function findFaults(page: Page) {
  const hasAxe = await Promise.all(
    page.frames().map((frame) => frame.evaluate(() => 'axe' in window).catch(() => false)),
  );
  // Sending axe to the page takes longer than running it.
  const { violations } = await new AxeBuilder({ page, axeSource: hasAxe.every(Boolean) ? ';' : undefined })
    .setLegacyMode() // the other one opens a second tab, and the app would go to the background
    .options({ resultTypes: ['violations'] })
    .disableRules(EXEMPT_RULES)
    .analyze();
  return violations
    .filter(({ impact }) => impact === 'serious' || impact === 'critical')
    .flatMap(({ id, help, nodes }) => nodes.map(({ html }) => `${id}: ${help}: ${html}`));
}

/**
 * What is in view has a heading, or is a named sheet, and axe finds nothing serious or critical in it. Call it once
 * the screen shows what the journey came for; one that is still sliding in is looked at again. On the sandbox's page,
 * axe looks into the phone's frame too.
 */
export async function expectAccessible(page: Page) {
  const app = page.frame('sandbox-phone') ?? page.mainFrame();
  const heading = app.getByRole('main').getByRole('heading', { name: /\S/ });
  await expect(heading.or(app.getByRole('dialog', { name: /\S/ })).first(), 'a heading').toBeAttached();
  await expect.poll(() => findFaults(page), { message: 'what axe finds', timeout: 15_000 }).toEqual([]);
}
