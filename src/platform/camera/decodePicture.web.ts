import {
  prepareZXingModule,
  purgeZXingModule,
  readBarcodes,
  type ReadInputBarcodeFormat,
  type ReadResult,
} from 'zxing-wasm/reader';
import decoder from 'zxing-wasm/reader/zxing_reader.wasm';
import { toWantedCode } from './toWantedCode';
import type { CodeType, ScannedCode } from './types';
import { withoutMisreadings } from './withoutMisreadings';

const overrides = { locateFile: () => decoder };

/** The library would remember a failed load for ever. */
async function loadDecoder() {
  try {
    await prepareZXingModule({ overrides, fireImmediately: true });
  } catch (failure) {
    purgeZXingModule();
    throw failure;
  }
}

const FORMATS = {
  qr: 'QRCode',
  'ean-13': 'EAN13',
  'ean-8': 'EAN8',
  'upc-a': 'UPCA',
  'upc-e': 'UPCE',
  'code-128': 'Code128',
  'code-39': 'Code39',
  codabar: 'Codabar',
  itf: 'ITF',
  'data-matrix': 'DataMatrix',
} as const satisfies Record<CodeType, ReadInputBarcodeFormat>;

/** Asked for any Code 39, the decoder translates some labels: "A+B123" into "Ab123". */
const asPrinted = (type: CodeType) => (type === 'code-39' ? 'Code39Std' : FORMATS[type]);

/** The decoder writes both kinds of UPC as the EAN-13 that they stand for; a phone gives the digits as printed. */
function toCode({ format, text, extra }: ReadResult, types: readonly CodeType[]): ScannedCode | undefined {
  if (format === 'EAN13') return toWantedCode({ type: 'ean-13', value: text }, types);
  const type = types.find((candidate) => FORMATS[candidate] === format);
  return type && { type, value: type === 'upc-e' ? (JSON.parse(extra) as { UPCE: string }).UPCE : text };
}

/** A picture, and the part of it that is looked at. */
export type PictureRegion = {
  picture: VideoFrame | ImageBitmap;
  left: number;
  top: number;
  width: number;
  height: number;
};

export async function decodePicture(
  { picture, left, top, width, height }: PictureRegion,
  types: readonly CodeType[],
): Promise<ScannedCode[]> {
  await loadDecoder();
  const canvas = new OffscreenCanvas(width, height).getContext('2d', { willReadFrequently: true })!;
  // Where a picture is transparent, the decoder would see black.
  canvas.fillStyle = 'white';
  canvas.fillRect(0, 0, width, height);
  canvas.drawImage(picture, -left, -top);
  const pixels = canvas.getImageData(0, 0, width, height);
  const found = await readBarcodes(pixels, { formats: types.map(asPrinted), textMode: 'Plain' });
  return withoutMisreadings(found).flatMap((result) => toCode(result, types) ?? []);
}
