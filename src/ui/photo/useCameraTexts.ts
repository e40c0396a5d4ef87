import messages, { useText } from '#/i18n/messages';
import type { CameraTexts } from '#/platform/camera';

const { missing, pickPicture, nothingHeld, held, noCode, unreadable } = messages.app.camera;

export function useCameraTexts(): CameraTexts {
  const text = useText();
  return {
    missing: text(missing),
    pickPicture: text(pickPicture),
    nothingHeld: text(nothingHeld),
    held: text(held),
    noCode: text(noCode),
    unreadable: text(unreadable),
  };
}
