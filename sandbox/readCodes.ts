import { readFileSync } from 'node:fs';
import { prepareZXingModule, readBarcodes } from 'zxing-wasm/reader';

const decoder = readFileSync(require.resolve('zxing-wasm/reader/zxing_reader.wasm'));
prepareZXingModule({ overrides: { wasmBinary: decoder.buffer as ArrayBuffer } });

/** The texts of all codes that can be read in a picture. */
export const readCodes = async (picture: Buffer): Promise<string[]> =>
  (await readBarcodes(picture)).filter(({ isValid }) => isValid).map(({ text }) => text);
