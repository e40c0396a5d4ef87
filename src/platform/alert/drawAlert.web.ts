import type { OpenAlert } from './index';

const STYLE = `
  .system-alert {
    box-sizing: border-box; width: min(312px, calc(100vw - 48px)); padding: 24px 24px 12px;
    border: 0; border-radius: 20px; background: #fff; color: #1d1d1f;
    font: 16px/1.4 system-ui, sans-serif; box-shadow: 0 8px 32px #0005;
  }
  .system-alert::backdrop { background: #0008; }
  .system-alert h2 { margin: 0 0 8px; font-size: 20px; line-height: 1.25; font-weight: 600; }
  .system-alert p { margin: 0; color: #48484a; white-space: pre-line; }
  .system-alert div { display: flex; flex-wrap: wrap; justify-content: flex-end; gap: 4px; margin: 16px -12px 0; }
  .system-alert button {
    min-height: 44px; padding: 0 12px; border: 0; border-radius: 10px; background: none;
    color: #0b57d0; font: inherit; font-weight: 600; cursor: pointer;
  }
  .system-alert button.cancel { font-weight: 400; }
  .system-alert button.destructive { color: #b3261e; }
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
  dialog.setAttribute('aria-label', title);
  dialog.setAttribute('closedby', 'none');
  add(dialog, 'style', STYLE);
  add(dialog, 'h2', title);
  if (message) {
    const text = add(dialog, 'p', message);
    text.id = `system-alert-${++drawn}`;
    dialog.setAttribute('aria-describedby', text.id);
  }
  const row = add(dialog, 'div');
  for (const button of buttons) {
    const element = add(row, 'button', button.text);
    element.className = button.style ?? 'default';
    element.addEventListener('click', () => press(button));
  }

  dialog.addEventListener('keydown', (event) => {
    if (event.key !== 'Escape') return;
    event.preventDefault();
    const cancel = buttons.find(({ style }) => style === 'cancel');
    if (cancel) press(cancel);
  });

  document.body.append(dialog);
  dialog.showModal();
  return () => {
    dialog.close();
    dialog.remove();
  };
}
