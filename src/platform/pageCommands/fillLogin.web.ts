import type { ToApp } from '../shared/pageMessages';

const field = (purpose: string) =>
  [...document.querySelectorAll<HTMLInputElement>(purpose)].findLast((input) => input.offsetParent);

/** React overlooks a value that is set on the element itself. */
function type(input: HTMLInputElement, text: string) {
  Reflect.set(HTMLInputElement.prototype, 'value', text, input);
  input.dispatchEvent(new Event('input', { bubbles: true }));
}

let waiting: ReturnType<typeof setInterval> | undefined;

/** Fills in the login form, now or as soon as it is on screen. */
export function fillLogin({ email, password }: ToApp['login'], onFilled: () => void) {
  clearInterval(waiting);
  waiting = setInterval(() => {
    const emailField = field('[autocomplete=email], [autocomplete=username]');
    const passwordField = field('[autocomplete=current-password]');
    if (!emailField || !passwordField) return;
    clearInterval(waiting);
    type(emailField, email);
    type(passwordField, password);
    onFilled();
  }, 100);
}
