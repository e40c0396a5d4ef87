import type { Page } from '@playwright/test';

/** Lets the browser do as Safari does where that has mattered. Ask before the page opens. */
export const imitateSafari = (page: Page) =>
  page.addInitScript(() => {
    // A click goes to what lies under the mouse, whatever has captured that.
    Element.prototype.setPointerCapture = () => undefined;
    // Nobody hears when a row has come to rest.
    delete (window as Partial<Window>).onscrollend;
    addEventListener('scrollend', (event) => event.stopImmediatePropagation(), { capture: true });
    // A box that is emptied only now gets no digit.
    const refuse = (event: InputEvent) => {
      const box = event.target as HTMLInputElement;
      if (box.value && box.matches('[data-digit]')) event.preventDefault();
    };
    addEventListener('beforeinput', refuse, { capture: true });
  });
