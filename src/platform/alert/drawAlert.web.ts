import { colors } from '#/assets/colors';
import { swallowSecondTap } from '../shared/swallowSecondTap';
import { SYSTEM_FONTS } from '../shared/systemFonts';
import type { OpenAlert } from './index';

const STYLE = `
  .system-alert {
    box-sizing: border-box; width: min(312px, calc(100vw - 48px)); padding: 24px 24px 12px;
    border: 0; border-radius: 20px; background: ${colors.BACKGROUND_WHITE}; color: ${colors.TEXT_BLACK};
    font: 15px/1.45 ${SYSTEM_FONTS.text}; box-shadow: 0 8px 32px #0005;
  }
  .system-alert::backdrop { background: #0008; }
  .system-alert h2, .system-alert p { overflow-wrap: anywhere; text-align: left; }
  .system-alert h2 { margin: 0 0 8px; font: 20px/1.25 ${SYSTEM_FONTS.title}; }
  .system-alert p { margin: 0; color: ${colors.TEXT_GREY_MEDIUM}; white-space: pre-line; }
  .system-alert div { display: flex; flex-wrap: wrap; justify-content: flex-end; gap: 4px; margin: 16px -12px 0; }
  .system-alert button {
    min-height: 44px; padding: 0 12px; border: 0; border-radius: 10px; background: none;
    color: ${colors.BRAND_GREEN_DARK}; font: 16px ${SYSTEM_FONTS.control}; cursor: pointer;
  }
  .system-alert button:focus-visible { outline: 2px solid ${colors.BORDER_CONFIRM}; }
  .system-alert button.cancel { color: ${colors.TEXT_GREY_LIGHT}; }
  .system-alert button.destructive { color: ${colors.BRAND_RED_300}; }
`;

let drawn = 0;

/** Draws an alert above the whole page, as the only thing that can be reached. Answers how to close it. */
export function drawAlert({ title, message, buttons, press }: OpenAlert): () => void {
  const dialog = document.createElement('dialog');
  const add = <Tag extends keyof HTMLElementTagNameMap>(parent: Element, tag: Tag, text?: string) => {
    const element = parent.appendChild(document.createElement(tag));
    if (text) element.textContent = text;
    return element;
  };

  dialog.className = 'system-alert';
  dialog.setAttribute('role', 'alertdialog');
  dialog.setAttribute('aria-label', title || message || '');
  dialog.setAttribute('closedby', 'none');
  add(dialog, 'style', STYLE);
  if (title) add(dialog, 'h2', title).dir = 'auto';
  if (message) {
    const text = add(dialog, 'p', message);
    text.dir = 'auto';
    text.id = `system-alert-${++drawn}`;
    dialog.setAttribute('aria-describedby', text.id);
  }
  const row = add(dialog, 'div');
  for (const button of buttons) {
    const element = add(row, 'button', button.text);
    element.className = button.style ?? 'default';
    if (button.testID) element.dataset.testid = button.testID;
    element.addEventListener('click', () => press(button));
  }

  swallowSecondTap(dialog);
  document.body.append(dialog);
  dialog.showModal();
  return () => {
    swallowSecondTap(window, { once: true });
    dialog.close();
    dialog.remove();
  };
}
