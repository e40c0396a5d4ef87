import type { FastifyRequest } from 'fastify';
import { newId } from './newId';
import { Refusal } from './Refusal';
import type { SandboxState } from './state';

export const MAX_PICTURE_BYTES = 20 * 1024 * 1024;

/** Keeps the picture of a multipart request, its part "img", and gives its address with the text parts. */
export async function receiveUpload(request: FastifyRequest, { pictures }: SandboxState) {
  const texts: Record<string, string> = {};
  let source: string | undefined;
  for await (const part of request.parts()) {
    if (part.type === 'field') {
      texts[part.fieldname] = String(part.value);
    } else if (part.fieldname !== 'img' || source) {
      throw new Refusal('invalid_upload', 'The picture has to be the one file, in a part named "img".');
    } else {
      const name = newId();
      pictures.set(name, { type: part.mimetype, bytes: await part.toBuffer() });
      source = `/pictures/${name}`;
    }
  }
  if (!source) throw new Refusal('invalid_upload', 'There is no picture: the part "img" is missing.');
  return { source, texts };
}
