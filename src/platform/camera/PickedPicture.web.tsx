import { useImperativeHandle, useState, type ChangeEvent } from 'react';
import type { CameraProps } from './types';
import { toPhoto } from './toPhoto';

type Props = Pick<CameraProps, 'ref' | 'codeTypes' | 'onCode' | 'onError'>;

/** The picker shows its button alone, which speaks the browser's language. */
const STYLE = `
  .picked-picture { position: absolute; inset: 0; width: 100%; height: 100%; object-fit: contain; }
  .picture-picker { position: absolute; inset: 0; width: max-content; height: 48px; margin: auto; font-size: 0; }
  .picture-picker::file-selector-button {
    height: 48px; margin: 0; padding: 0 24px; border: 0; border-radius: 24px;
    background: #fff; color: #1d1d1f; font: 600 16px system-ui, sans-serif; cursor: pointer;
  }
`;

/** Takes the place of a missing camera: the picture that the user picks is what it sees, once. */
export function PickedPicture({ ref, codeTypes = [], onCode, onError }: Props) {
  const [address, setAddress] = useState<string>();
  const [picture, setPicture] = useState<ImageBitmap>();

  useImperativeHandle(ref, () => ({
    async takePhoto({ quality } = {}) {
      if (!picture) throw new Error('There is no camera, and no picture was picked');
      return toPhoto(picture, quality);
    },
  }));

  async function look(file: File) {
    const picked = await createImageBitmap(file);
    setPicture(picked);
    setAddress(URL.createObjectURL(file));
    if (!onCode || !codeTypes.length) return;
    const { readCodes } = await import('./readCodes');
    for (const code of await readCodes(picked, codeTypes)) onCode(code);
  }

  function pick({ target }: ChangeEvent<HTMLInputElement>) {
    const file = target.files?.[0];
    if (file) look(file).catch((error: Error) => onError?.(error));
  }

  return (
    <>
      <style href="picked-picture" precedence="default">
        {STYLE}
      </style>
      {address && <img className="picked-picture" src={address} alt="" />}
      <input className="picture-picker" type="file" accept="image/*" onChange={pick} />
    </>
  );
}
