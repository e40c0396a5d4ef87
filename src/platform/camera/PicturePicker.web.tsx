import type { ChangeEvent } from 'react';
import { colors } from '#/assets/colors';
import { isOnSandboxPage } from '../shared/sandboxPage';
import { SYSTEM_FONTS } from '../shared/systemLook';
import { heldPicture } from './heldPicture';

/** The input lies unseen over its label. Scanners have their frame a little above the middle. */
const STYLE = `
  .picture-picker {
    position: absolute; inset: 0 0 50px; display: grid; place-content: center; justify-items: center; gap: 12px;
    color: ${colors.TEXT_WHITE}; font: 14px/1.4 ${SYSTEM_FONTS.text}; text-align: center;
  }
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
export const PicturePicker = () => (
  <div className="picture-picker">
    <style href="picture-picker" precedence="default">
      {STYLE}
    </style>
    {isOnSandboxPage && <p>Click a picture on the page, or</p>}
    <label>
      Choose a picture
      <input type="file" accept="image/*" onChange={pick} />
    </label>
  </div>
);
