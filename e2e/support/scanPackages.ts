import { expect, type Locator, type Page } from '@playwright/test';
import { darkenCamera } from './camera';
import { sheet } from './controls';

/** Each package shows its card once. Then the phone is lowered, and its camera sees no more of them. */
export async function scanPackages<Name extends string>(
  page: Page,
  names: Name[],
  lookAt?: (card: Locator, name: Name) => Promise<void>,
) {
  const seen = new Set<Name>();
  while (seen.size < names.length) {
    const anyCard = sheet(page, new RegExp(names.join('|')));
    await expect(anyCard).toBeVisible({ timeout: 20_000 });
    const name = (await anyCard.getAttribute('aria-label')) as Name;
    const card = sheet(page, name);
    await lookAt?.(card, name);
    if (seen.add(name).size === names.length) await darkenCamera(page);
    await page.keyboard.press('Escape');
    await expect(card).toBeHidden();
  }
}
