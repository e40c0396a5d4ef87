import { colors } from '#/assets/colors';
import { SYSTEM_FONTS } from './systemFonts';

const STYLE = `
  position: fixed; inset: 56px 16px auto; z-index: 2147483647; box-sizing: border-box; width: fit-content;
  max-width: min(358px, 100vw - 32px); margin: 0 auto; padding: 12px 16px; border: 0; border-radius: 16px;
  background: ${colors.MAIN_GRAY_800}; color: ${colors.TEXT_WHITE}; font: 14px/1.4 ${SYSTEM_FONTS.text};
  box-shadow: 0 8px 24px #0004; overflow-wrap: anywhere; white-space: pre-line; pointer-events: none;
`;
const BUTTON_STYLE = `
  margin: -12px -16px; padding: 12px 16px; border: 0; border-radius: 16px; background: none; color: inherit;
  font: inherit; text-align: start; cursor: pointer; pointer-events: auto;
`;

const readingTime = (text: string) => 2500 + 40 * text.length;
const TIME_TO_PRESS = 10_000;

let shown: HTMLElement | undefined;

/** A stand-in says for a moment what a phone would have done, or shows what waits for a press. */
export function showNotice(text: string, onPress?: () => void) {
  if (!globalThis.document?.body) return;
  shown?.remove();
  const notice = (shown = document.body.appendChild(document.createElement('div')));
  notice.style.cssText = STYLE;
  notice.role = 'status';
  notice.dir = 'auto';
  const label = onPress ? notice.appendChild(document.createElement('button')) : notice;
  label.textContent = text;
  if (onPress) {
    label.style.cssText = BUTTON_STYLE;
    label.onclick = () => {
      notice.remove();
      onPress();
    };
  }
  // Above an open alert too.
  notice.popover = 'manual';
  notice.showPopover?.();
  setTimeout(() => notice.remove(), onPress ? TIME_TO_PRESS : readingTime(text));
}
