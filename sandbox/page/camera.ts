import type { Showable } from '../overview';
import { createValue } from './createValue';
import { phone } from './phone';

const WIDTH = 780;
const HEIGHT = 1400;

/** What is before the phone's camera and not yet scanned or photographed. */
export const held = createValue<Showable | undefined>(undefined);
phone.hear('pictureGone', () => held.set(undefined));

async function load(address: string) {
  const image = Object.assign(new Image(), { src: address });
  await image.decode();
  return image;
}

/** The thing in a pool of light, with its code where scanners have their frame. */
async function photograph({ picture, code }: Showable): Promise<Blob> {
  const canvas = new OffscreenCanvas(WIDTH, HEIGHT);
  const pen = canvas.getContext('2d')!;
  const light = pen.createRadialGradient(WIDTH / 2, HEIGHT / 2, 100, WIDTH / 2, HEIGHT / 2, HEIGHT / 2);
  light.addColorStop(0, '#5b6f62');
  light.addColorStop(1, '#000');
  pen.fillStyle = light;
  pen.fillRect(0, 0, WIDTH, HEIGHT);

  const drawCentred = (image: HTMLImageElement, scale: number, middle: number) => {
    const [width, height] = [image.width * scale, image.height * scale];
    pen.drawImage(image, Math.round((WIDTH - width) / 2), Math.round(middle - height / 2), width, height);
  };
  if (picture) {
    const image = await load(picture);
    drawCentred(image, Math.min(WIDTH / image.width, HEIGHT / image.height), HEIGHT * 0.44);
  }
  if (code) {
    const image = await load(code);
    pen.imageSmoothingEnabled = false;
    drawCentred(image, Math.max(1, Math.floor(WIDTH / 2 / image.width)), HEIGHT * (picture ? 0.52 : 0.46));
  }
  return canvas.convertToBlob();
}

/** Holds something before the phone's camera, which decodes or photographs it like anything else. */
export async function showToCamera(thing: Showable) {
  const picture = await photograph(thing);
  held.set(thing);
  phone.send('picture', picture);
}
