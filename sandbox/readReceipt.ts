import type { FastifyRequest } from 'fastify';
import { readCodes } from './readCodes';
import { titledRefusal } from './redeeming';
import { Refusal } from './Refusal';
import type { SandboxState } from './state';
import { receiveUpload } from './uploads';

const MAX_BYTES = 10.5 * 1024 * 1024;

/** How the files begin that can hold a receipt. */
const SIGNATURES = {
  'application/pdf': /^%PDF-/,
  'image/jpeg': /^\xff\xd8\xff/,
  'image/png': /^\x89PNG/,
  'image/webp': /^RIFF....WEBP/s,
  'image/gif': /^GIF8/,
};

const typeOf = (bytes: Buffer) =>
  Object.entries(SIGNATURES).find(([, signature]) => signature.test(bytes.toString('latin1', 0, 12)))?.[0];

/**
 * The first look at an uploaded receipt. No trained eye: it knows a file that is no picture or PDF, and the photo of a
 * package by its barcode. What it makes of all else can be steered.
 */
export async function readReceipt(request: FastifyRequest, state: SandboxState) {
  const { source, texts } = await receiveUpload(request, state);
  const name = source.split('/').at(-1)!;
  const { bytes } = state.pictures.get(name)!;
  state.pictures.delete(name);

  const type = typeOf(bytes);
  if (!type) throw titledRefusal('receipt_invalid_file', 'We can’t open this file', 'Please send a photo or a PDF.');
  if (bytes.length >= MAX_BYTES)
    throw titledRefusal('receipt_too_large', 'The file is too big', 'It may have up to 10 MB.');

  const isPdf = type === 'application/pdf';
  const codes = isPdf ? [] : await readCodes(bytes).catch((): string[] => []);
  if (state.packages.some(({ code }) => codes.includes(code))) {
    throw titledRefusal('receipt_photo_not_valid', 'That is a package', 'We need the receipt that you got for it.');
  }
  if (state.receiptReader.mode === 'Says nothing') throw new Refusal('', '');
  if (state.receiptReader.mode === 'Can’t read') {
    const text = 'Lay it flat in good light, with all four corners in the picture.';
    const extraInfo = { title: 'We can’t read your receipt', text };
    throw new Refusal('receipt_cannot_read', 'The receipt could not be read', { extraInfo });
  }

  // The app knows a PDF by its address.
  const ending = isPdf ? '.pdf' : '';
  state.pictures.set(name + ending, { type, bytes });
  return { source: source + ending, texts };
}
