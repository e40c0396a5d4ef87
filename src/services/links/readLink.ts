import { isRecord } from '#/core/data/isRecord';

export type LinkParams = Record<string, unknown>;

/** A link to a place or thing in the app, without its scheme and host, and what came with it. */
export type Link = { text: string; params: LinkParams };

/** Reads the record that a link carries in base64. Fails for any other text. */
export function decodeParams(text: string): LinkParams {
  const params: unknown = JSON.parse(atob(text.replaceAll('%3D', '=')));
  if (!isRecord(params)) throw new Error('The link carries no record');
  return params;
}

/** The parameters within a link's text. */
export const paramsOf = (text: string): LinkParams => {
  const [, encoded] = text.split('params=');
  return encoded === undefined ? {} : decodeParams(encoded);
};

/** The link's text after `prefix`; a text without it is taken whole. */
export const withoutPrefix = ({ text }: Link, prefix: string) => text.replace(prefix, '');

/** Links are written by anybody: only a text or a number is good for an id or a code. */
export const textOf = (value: unknown) => (typeof value === 'string' || typeof value === 'number' ? String(value) : '');
