import type { ChangeEvent } from 'react';
import { colors } from '#/assets/colors';
import { isOnSandboxPage } from '../shared/sandboxPage';
import { SYSTEM_FONTS } from '../shared/systemFonts';
import { heldPicture } from './heldPicture';
import type { CameraTexts } from './types';

/**
 * The input lies unseen over its label. Scanners have their frame a little above the middle; the photo mode's ring
 * goes round the drawing. On a low screen the button moves up, clear of the shutter's bubble.
 */
const STYLE = `
  .picture-picker {
    position: absolute; inset: 0 0 50px; display: grid; place-content: center; justify-items: center;
    grid-template-rows: 44px 96px 44px; align-items: center;
    color: ${colors.TEXT_WHITE}; font: 14px/1.4 ${SYSTEM_FONTS.text}; text-align: center;
  }
  @media (max-height: 600px) { .picture-picker { grid-template-rows: 44px 56px 44px; } }
  .picture-picker p { max-width: 190px; margin: 0; }
  .picture-picker label {
    position: relative; padding: 0 20px; border-radius: 22px;
    background: ${colors.BACKGROUND_WHITE}; color: ${colors.TEXT_BLACK}; font: 15px/44px ${SYSTEM_FONTS.control};
  }
  .picture-picker label:has(:focus-visible) { outline: 3px solid ${colors.MAIN_GREEN_200}; outline-offset: 2px; }
  .picture-picker input { position: absolute; inset: 0; width: 100%; opacity: 0; font-size: 0; cursor: pointer; }
`;

function pick({ target }: ChangeEvent<HTMLInputElement>) {
  const file = target.files?.[0];
  if (file) heldPicture.hold(file);
  target.value = '';
}

/** Takes the place of a missing camera. */
export const PicturePicker = ({ texts }: { texts: CameraTexts }) => (
  <div className="picture-picker">
    <style href="picture-picker" precedence="default">
      {STYLE}
    </style>
    <p>{isOnSandboxPage ? 'Click a picture on the page' : texts.missing}</p>
    <svg
      aria-hidden
      width={32}
      height={32}
      viewBox="0 0 24 24"
      fill="none"
      stroke="currentColor"
      strokeLinejoin="round"
    >
      <rect x={3} y={4} width={18} height={16} rx={3} />
      <circle cx={9} cy={9.5} r={1.6} />
      <path d="m3.5 18 5-4 3.5 2.5 4-4.5 5 4.5" />
    </svg>
    <label>
      <span>{texts.pickPicture}</span>
      <input type="file" accept="image/*" onChange={pick} />
    </label>
  </div>
);
