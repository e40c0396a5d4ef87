import type { Page } from '@playwright/test';

/** Runs in the page. */
function collectView() {
  const all = (selector: string) => [...document.querySelectorAll<HTMLElement>(selector)];
  const nameOf = (element: HTMLElement) =>
    (element.ariaLabel || element.innerText || element.dataset.testid || element.role || element.tagName)
      .replaceAll(/\s+/g, ' ')
      .slice(0, 60);
  const middleOf = (element: HTMLElement) => {
    const { x, y, width, height } = element.getBoundingClientRect();
    return { x: x + width / 2, y: y + height / 2 };
  };
  const isInReach = (element: HTMLElement) => {
    const { x, y } = middleOf(element);
    return element.contains(document.elementFromPoint(x, y));
  };
  const isInView = (element: HTMLElement) => {
    const { x, y } = middleOf(element);
    const isShown = element.checkVisibility({ opacityProperty: true, visibilityProperty: true });
    return isShown && !element.closest('[inert]') && x > 0 && x < innerWidth && y > 0 && y < innerHeight;
  };

  return {
    ...watched,
    sheets: all('[role=dialog], [role=alertdialog]').map(nameOf),
    isSignedOut: all('[data-testid=BTN_LOGIN]').length > 0,
    controls: all('button, input, textarea, [role=button], [role=tab], [role=radio], [role=link], [tabindex="0"]')
      .filter((element) => !element.matches(':disabled, [aria-disabled=true]') && isInReach(element))
      .map((element) => ({
        name: nameOf(element),
        isBox: element.matches('textarea, input:not([type=checkbox], [type=date])'),
        isTab: element.matches('[data-testid$=_tap]'),
        ...middleOf(element),
      })),
    // A bar that tells how far the user has come has no circle.
    spinners: all('[role=progressbar]:has(circle), [aria-busy=true]')
      .filter(isInView)
      .map((element) => `${nameOf(element)} at ${Object.values(middleOf(element)).map(Math.round).join(', ')}`),
    /** Also of the screens that lie below. */
    text: [document.body.textContent, ...all('input, textarea').map((box) => (box as HTMLInputElement).value)].join(
      ' ',
    ),
  };
}

export const readView = (page: Page) => page.evaluate(collectView);

export type View = Awaited<ReturnType<typeof readView>>;
